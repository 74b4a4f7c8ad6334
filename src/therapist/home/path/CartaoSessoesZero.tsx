import { useState } from 'react';
import { View } from 'react-native';
import { useIntentions } from '@/core/backend/intentions';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { usarSessaoZero } from '@/pass/api';
import { ARTE } from '@/pass/art/arte';
import type { PasseReply, PasseSessaoZeroReply, SessaoParaZero } from '@/pass/replies';
import { formatEur } from '@/rules/money/eur';
import { Button } from '@/ui/Button';
import { useBusy } from '@/ui/data/useBusy';
import { ErrorText } from '@/ui/form/ErrorText';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { CartaoDoCaminho, Destaque, NotaDoCaminho } from './CartaoDoCaminho';
import { diaEMesUtc } from './diaEMesUtc';

interface CartaoSessoesZeroProps {
  sessoes: PasseReply['sessoesZero'];
  elegiveis: readonly SessaoParaZero[];
  /** Runs after every answer, a refusal included. */
  aoUsar: () => unknown;
}

/** Spends a commission-free reward on a paid booking. It cannot be undone, so it takes two taps. */
export function CartaoSessoesZero({ sessoes, elegiveis, aoUsar }: CartaoSessoesZeroProps) {
  const t = useTranslations('passe.zero');
  const tComum = useTranslations('comum');
  const { locale } = useLocaleControl();
  const [ocupado, umDeCadaVez] = useBusy();
  const intencaoDe = useIntentions();
  const [escolhida, setEscolhida] = useState<string | null>(null);
  const [resposta, setResposta] = useState<PasseSessaoZeroReply | null>(null);
  if (sessoes.length === 0) return null;

  const porUsar = sessoes.filter(({ usada }) => !usada);
  const [premio] = porUsar;

  async function usar(nivel: number, sessao: SessaoParaZero) {
    setResposta(null);
    const nova = await usarSessaoZero(intencaoDe(sessao.id), nivel, sessao);
    setResposta(nova);
    // It may be spent by now. Asking again tells, and a reload would take the button away.
    if (!nova.ok && nova.erro === 'semResposta') return;
    setEscolhida(null);
    aoUsar();
  }

  return (
    <CartaoDoCaminho kicker={t('kicker')}>
      <Destaque arte={ARTE.envelope}>
        <Text className="font-display text-base">
          {premio ? t('porUsar', { count: porUsar.length }) : t('todasUsadas')}
        </Text>
        <Text className="text-muted text-sm">{t('oQueE')}</Text>
      </Destaque>
      {premio && elegiveis.length === 0 && <Text className="text-muted text-sm">{t('semSessoes')}</Text>}
      {premio && elegiveis.length > 0 && (
        <>
          <Text className="font-medium text-sm">{t('escolhe')}</Text>
          {elegiveis.map((sessao) => (
            <Elegivel
              key={sessao.id}
              sessao={sessao}
              escolhida={sessao.id === escolhida}
              ocupado={ocupado}
              aoEscolher={() => setEscolhida(sessao.id)}
              aoConfirmar={() => umDeCadaVez(() => usar(premio.nivel, sessao))}
            />
          ))}
          <NotaDoCaminho>{t('nota')}</NotaDoCaminho>
        </>
      )}
      {resposta?.ok && (
        <Text aria-live="polite" className="font-semibold text-primary-ink text-sm">
          {t('feito', { eur: formatEur(resposta.centimos / 100, locale) })}
        </Text>
      )}
      <ErrorText>
        {resposta?.ok === false &&
          (resposta.erro === 'semResposta'
            ? tComum('semResposta')
            : t.or(`erro.${resposta.erro}`, 'erro.falhou'))}
      </ErrorText>
    </CartaoDoCaminho>
  );
}

interface ElegivelProps {
  sessao: SessaoParaZero;
  escolhida: boolean;
  ocupado: boolean;
  aoEscolher: () => void;
  aoConfirmar: () => unknown;
}

function Elegivel({ sessao, escolhida, ocupado, aoEscolher, aoConfirmar }: ElegivelProps) {
  const t = useTranslations('passe.zero');
  const { locale } = useLocaleControl();
  const resumo = `${diaEMesUtc(sessao.startsAt, locale)} · ${formatEur(sessao.priceEur, locale)}`;
  const accao = t(escolhida ? 'confirmar' : 'usar');

  return (
    <Row className="border-line border-t pt-3">
      <View className="shrink grow gap-0.5">
        <Text className="font-semibold text-sm">{resumo}</Text>
        <Text className="text-gold-ink text-xs">
          {t('poupas', { eur: formatEur(sessao.poupaCentimos / 100, locale) })}
        </Text>
      </View>
      <View className="min-w-33">
        <Button
          calmo
          label={accao}
          rotulo={`${accao}: ${resumo}`}
          variant={escolhida ? 'primary' : 'secondary'}
          tato={escolhida ? 'forte' : undefined}
          disabled={ocupado}
          loading={ocupado && escolhida}
          onPress={escolhida ? aoConfirmar : aoEscolher}
        />
      </View>
    </Row>
  );
}
