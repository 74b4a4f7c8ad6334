import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ARTE } from '@/pass/art/arte';
import { Figura } from '@/pass/art/Figura';
import type { PasseReply } from '@/pass/replies';
import { type ChaveDePontos, PR } from '@/rules/pass/pontos';
import { Caixa } from '@/ui/Caixa';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { CartaoDoCaminho, NotaDoCaminho } from './CartaoDoCaminho';

const CHAVES = Object.keys(PR) as ChaveDePontos[];

/** How points are earned, and what each rule has earned so far. */
export function CartaoRegras({ passe: { contagens, linhas, total } }: { passe: PasseReply }) {
  const t = useTranslations('passe');
  const chaves = CHAVES.filter((chave) => chave !== 'bonusFundador' || contagens.fundador);

  return (
    <CartaoDoCaminho kicker={t('regras.kicker')}>
      {chaves.map((chave, index) => {
        const linha = linhas.find((outra) => outra.chave === chave);
        return (
          <Row key={chave} className={cn(index > 0 && 'border-line border-t pt-3')}>
            <View className="shrink grow gap-0.5">
              <Text className="text-sm">{t(`regras.${chave}`)}</Text>
              {linha && (
                <NotaDoCaminho>{t('regras.contou', { n: linha.quantidade, pr: linha.pr })}</NotaDoCaminho>
              )}
            </View>
            <Text className="font-semibold text-gold-ink text-sm">{t('mais', { n: PR[chave] })}</Text>
          </Row>
        );
      })}
      <Caixa linha tom="ouro" espaco="justo" respiro="justo">
        <Figura arte={ARTE.moeda} tamanho={24} />
        <Text className="flex-1 font-semibold text-sm">{t('regras.total')}</Text>
        <Text className="font-display text-gold-ink text-lg">{t('regras.valorTotal', { total })}</Text>
      </Caixa>
      <NotaDoCaminho>{t('regras.nota')}</NotaDoCaminho>
    </CartaoDoCaminho>
  );
}
