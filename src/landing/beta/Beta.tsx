import { useTranslations } from '@/core/i18n/useTranslations';
import { BETA_ABERTA, BETA_LINK_LOJA, PRODUCAO_PUBLICADA } from '@/core/release/beta';
import { openUrl } from '@/platform/linking';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { Inscricao } from './Inscricao';
import { useBeta } from './useBeta';

/** The closed test: its sign-up while it is open, and afterwards a notice. */
export function Beta() {
  return BETA_ABERTA ? <BetaAberta /> : <BetaTerminada />;
}

function BetaTerminada() {
  const t = useTranslations('beta');

  return (
    <Screen cabecalho={<TopBar title={t('terminadaTitulo')} />}>
      <Card espaco="largo">
        <Text className="font-display text-xl">{t('terminadaTitulo')}</Text>
        <Text className="text-body text-muted">{t('terminadaCorpo')}</Text>
        <Text className="text-body text-muted">
          {t(PRODUCAO_PUBLICADA ? 'terminadaNaLoja' : 'terminadaAEspera')}
        </Text>
      </Card>
      {PRODUCAO_PUBLICADA && <Button label={t('naLoja')} onPress={() => openUrl(BETA_LINK_LOJA)} />}
    </Screen>
  );
}

function BetaAberta() {
  const t = useTranslations('beta');
  const beta = useBeta();

  return (
    <Screen cabecalho={<TopBar title={t('titulo')} />}>
      <Text className="text-body text-muted">{t('intro')}</Text>
      {beta.saiu && (
        <Text
          role="status"
          aria-live="polite"
          className="rounded-xl bg-accent-tint p-3 text-accent-ink text-sm"
        >
          {t('saiu')}
        </Text>
      )}
      <Card>
        <Text className="text-muted text-sm">{t('contadorAjuda')}</Text>
      </Card>
      <Card>
        <Text role="heading" aria-level={2} className="font-display text-lg">
          {t('passos')}
        </Text>
        <Text className="text-sm">{`1. ${t('passo1')}`}</Text>
        <Text className="text-sm">{`2. ${t('passo2')}`}</Text>
      </Card>
      <Caixa tom="fundo">
        <Text className="text-muted text-sm">{t('avisoConta')}</Text>
      </Caixa>
      <Inscricao beta={beta} />
    </Screen>
  );
}
