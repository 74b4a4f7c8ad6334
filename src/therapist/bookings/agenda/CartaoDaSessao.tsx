import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { FicaContigo } from '@/marketplace/money/FicaContigo';
import { LiquidoEPrazo } from '@/marketplace/money/LiquidoEPrazo';
import { useInicio } from '@/marketplace/useInicio';
import { inicioDe } from '@/rules/bookings/inicio';
import { formatDate } from '@/rules/intl';
import { bcp47 } from '@/rules/locales';
import type { PayoutOption } from '@/rules/money/payout';
import { servicoEDuracao } from '@/rules/services/servicoEDuracao';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { ymdLocal } from '@/rules/time/calendario';
import { diaCurto } from '@/rules/time/formats';
import { ymdDaSessao } from '@/rules/time/relogio';
import { estadoDe, fimDaTravaMs } from '@/rules/wallet/carteira';
import { enviadoDeFactoEur, envioPorSaber } from '@/rules/wallet/dinheiro';
import { Text } from '@/ui/Text';
import { Ajustes, precoDe } from '../card/Dinheiro';
import { PilulaDoEstado } from '../card/PilulaDoEstado';
import { comPontos } from '../textos';
import type { MarcacaoDaAgenda } from './agenda';
import { LinhaTocavel } from './LinhaTocavel';

interface DinheiroDaSessaoProps {
  m: MarcacaoDaAgenda;
  /** The real time at which the agenda was judged. */
  agoraMs: number;
  opcao: PayoutOption;
}

interface CartaoDaSessaoProps extends DinheiroDaSessaoProps {
  comDia?: boolean;
  onPress: () => void;
}

export function CartaoDaSessao({ m, agoraMs, opcao, comDia = false, onPress }: CartaoDaSessaoProps) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const { horaDaSessao } = useInicio(agoraMs);
  const { hora } = inicioDe(m, agoraMs);
  const deHoje = ymdDaSessao(hora) === ymdLocal(new Date(agoraMs));
  const dia = deHoje ? t('agenda.legendaHoje') : diaCurto(hora, locale);
  const local = `massagistaMarcacoes.loc.${m.location}`;

  return (
    <LinhaTocavel accessibilityHint={t('agenda.abreNasMarcacoes')} onPress={onPress}>
      <View className="flex-row items-center justify-between gap-2">
        <Text className="shrink font-bold text-lead tabular-nums">
          {comPontos(comDia && comMaiuscula(dia), horaDaSessao(m))}
        </Text>
        <PilulaDoEstado estado={m.estado} />
      </View>
      <Text className="text-sm">{comPontos(servicoEDuracao(m, locale), t.has(local) && t(local))}</Text>
      {m.cliente_nome ? <Text className="text-caption text-muted">{m.cliente_nome}</Text> : null}
      <DinheiroDaSessao m={m} agoraMs={agoraMs} opcao={opcao} />
    </LinhaTocavel>
  );
}

function DinheiroDaSessao({ m, agoraMs, opcao }: DinheiroDaSessaoProps) {
  const t = useTranslations('carteira');
  const { locale } = useLocaleControl();
  const carteira = estadoDe(m, agoraMs);
  if (envioPorSaber(m)) return null;

  if (!carteira) {
    const porPagar = m.estado === 'porResponder' || m.estado === 'aguardaPagamento';
    return porPagar ? <LiquidoEPrazo {...precoDe(m)} opcao={opcao} /> : null;
  }

  function aCaminho(releasedAt: string) {
    const data = formatDate(fimDaTravaMs(releasedAt), bcp47(locale), {
      day: 'numeric',
      month: 'long',
    });
    return `${t('estado.aCaminho')} · ${t('levantaEm', { data })} ${t(`chega.${opcao}`)}`;
  }

  return (
    <View className="gap-0.5">
      <FicaContigo {...precoDe(m)} opcao={opcao} liquido={enviadoDeFactoEur(m)} />
      <Text className="text-muted text-xs">
        {carteira === 'aCaminho' && m.released_at ? aCaminho(m.released_at) : t(`ajuda.${carteira}`)}
      </Text>
      {(carteira === 'aCaminho' || carteira === 'enviado') && <Ajustes m={m} />}
    </View>
  );
}
