import { View } from 'react-native';
import { RecommendBadge } from '@/client/badges/RecommendBadge';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ChipDeMetal } from '@/pass/appearance/ChipDeMetal';
import { metalDoCliente } from '@/pass/appearance/metais';
import type { EstadoDaMarcacao } from '@/rules/bookings/estadoDaMarcacao';
import { type ClientePasseTier, ESCADA_DO_CLIENTE } from '@/rules/pass/escada';
import { isGender } from '@/rules/records/massagista';
import { servicoEDuracao } from '@/rules/services/servicoEDuracao';
import { Avatar } from '@/ui/Avatar';
import { Cracha, FilaDeCrachas } from '@/ui/badges/Cracha';
import { Text } from '@/ui/Text';
import type { MarcacaoDoMassagista } from '../list/marcacoes';
import { comPontos, SEM_NOME } from '../textos';
import { PilulaDoEstado } from './PilulaDoEstado';

interface ClienteProps {
  m: MarcacaoDoMassagista;
  estado: EstadoDaMarcacao;
  patamar?: ClientePasseTier;
}

/** The head of a booking's card: who it is with, and what is known of them while it still matters. */
export function Cliente({ m, estado, patamar }: ClienteProps) {
  const { locale } = useLocaleControl();
  const pendente = m.status === 'pending';

  return (
    <>
      <View className="flex-row items-start gap-3">
        <Avatar name={m.cliente_nome} size={40} />
        <View className="min-w-0 flex-1 gap-0.5">
          <View className="flex-row flex-wrap items-center justify-between gap-x-2 gap-y-0.5">
            <Text className="shrink font-display text-base">{m.cliente_nome ?? SEM_NOME}</Text>
            <PilulaDoEstado estado={estado} />
          </View>
          <Text className="text-muted text-sm">{servicoEDuracao(m, locale)}</Text>
          {pendente && (
            <FilaDeCrachas style={{ marginTop: 4 }}>
              <PatamarDoClienteChip patamar={patamar} />
              <RecommendBadge pct={m.cliente_recommend_pct} count={m.cliente_recommend_count} showCount />
            </FilaDeCrachas>
          )}
        </View>
      </View>
      {(pendente || m.status === 'accepted') && <Identidade m={m} />}
    </>
  );
}

function PatamarDoClienteChip({ patamar }: Pick<ClienteProps, 'patamar'>) {
  const t = useTranslations('passe.cliente.patamar');
  if (!patamar || patamar === 'novo') return null;
  if (!ESCADA_DO_CLIENTE.some((degrau) => degrau.id === patamar)) return null;

  return <ChipDeMetal metal={metalDoCliente(patamar)}>{t(patamar)}</ChipDeMetal>;
}

function Identidade({ m }: Pick<ClienteProps, 'm'>) {
  const t = useTranslations();
  const genero = isGender(m.cliente_genero) ? m.cliente_genero : null;
  const origem = m.cliente_genero_verificado ? 'generoVerificado' : 'generoDeclarado';
  if (!m.cliente_nome_confirmado && !genero) return null;

  return (
    <FilaDeCrachas>
      {m.cliente_nome_confirmado && (
        <Cracha tom="confirmado" tamanho="sm">
          {t('identidadeCliente.seloNome')}
        </Cracha>
      )}
      {genero && (
        <Text className="text-muted text-xs">
          {comPontos(t(`conta.genero.${genero}`), t(`identidadeCliente.${origem}`))}
        </Text>
      )}
    </FilaDeCrachas>
  );
}
