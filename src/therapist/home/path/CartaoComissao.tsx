import { useTranslations } from '@/core/i18n/useTranslations';
import { ARTE } from '@/pass/art/arte';
import { commissionLabelAt } from '@/rules/money/commission';
import type { EscalaoDaComissao } from '@/rules/pass/comissao';
import { comPontos } from '@/therapist/bookings/textos';
import { Text } from '@/ui/Text';
import { CartaoDoCaminho, Destaque, NotaDoCaminho } from './CartaoDoCaminho';
import { type Avanco, escaloesAoRedor, faltaPara } from './escadaDaComissao';
import { MostradorDaComissao } from './MostradorDaComissao';

export function CartaoComissao({ bps, ...avanco }: Avanco & { bps: number }) {
  const t = useTranslations('passe.comissao');
  const { atingido, seguinte } = escaloesAoRedor(bps);

  return (
    <CartaoDoCaminho kicker={t('kicker')}>
      <Destaque arte={ARTE.medalha}>
        <Text className="font-display-bold text-3xl">{commissionLabelAt(bps)}</Text>
        <Text className="text-muted text-sm">
          {atingido ? t('desdeNivel', { n: atingido.nivel }) : t('emTodas')}
        </Text>
      </Destaque>
      <MostradorDaComissao bps={bps} {...avanco} />
      <Text className="text-sm">
        {seguinte
          ? t('desce', { pct: commissionLabelAt(seguinte.bps), n: seguinte.nivel, m: seguinte.marcacoes })
          : t('noFundo')}
      </Text>
      {seguinte && <OQueFalta seguinte={seguinte} {...avanco} />}
      <NotaDoCaminho>{t('nota')}</NotaDoCaminho>
    </CartaoDoCaminho>
  );
}

function OQueFalta({ seguinte, ...avanco }: Avanco & { seguinte: EscalaoDaComissao }) {
  const t = useTranslations('passe.comissao');
  const { pr, count, atingido } = faltaPara(seguinte, avanco);
  if (atingido) return null;

  return (
    <Text className="-mt-2 font-semibold text-primary-ink text-sm">
      {comPontos(pr > 0 && t('faltamPr', { pr }), count > 0 && t('faltamMarcacoes', { count }))}
    </Text>
  );
}
