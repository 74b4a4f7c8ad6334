import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ARTE } from '@/pass/art/arte';
import { Figura } from '@/pass/art/Figura';
import type { Missao } from '@/rules/pass/missoes';
import { Icon } from '@/ui/icons/Icon';
import { ProgressBar } from '@/ui/ProgressBar';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CartaoDoCaminho, NotaDoCaminho } from './CartaoDoCaminho';

/** Leaves out a mission that only a newer server knows. */
export function CartaoMissoes({ missoes }: { missoes: readonly Missao[] }) {
  const t = useTranslations('passe.missoes');

  return (
    <CartaoDoCaminho kicker={t('kicker')}>
      {missoes
        .filter(({ id }) => t.has(id))
        .map((missao) => (
          <LinhaDaMissao key={missao.id} missao={missao} />
        ))}
      <NotaDoCaminho>{t('nota')}</NotaDoCaminho>
      <TextLink arrow label={t('irAoPainel')} href="/massagista" className="-my-2.5" />
    </CartaoDoCaminho>
  );
}

function LinhaDaMissao({ missao: { id, feito, progresso, meta, pr } }: { missao: Missao }) {
  const t = useTranslations('passe');
  const geral = useTranslations('massagistaHome');
  const { tokens } = useTheme();

  return (
    <View className="flex-row items-center gap-3">
      <View
        className={cn(
          'size-7 items-center justify-center rounded-full',
          feito ? 'bg-accent' : 'border-[1.5px] border-line-input',
        )}
      >
        {feito ? (
          <Icon name="visto" size={15} color={tokens.onAccent} label={geral('estadoPasso.feito')} />
        ) : (
          <Text
            allowFontScaling={false}
            className="font-semibold text-3xs text-muted"
          >{`${progresso}/${meta}`}</Text>
        )}
      </View>
      <View className="flex-1 gap-1.5">
        <Text className="font-medium text-sm">{t(`missoes.${id}`, { n: progresso, meta })}</Text>
        {meta > 1 && <ProgressBar value={progresso / meta} color={tokens.accent} className="h-1" />}
      </View>
      <View className="flex-row items-center gap-1">
        <Figura arte={ARTE.moeda} tamanho={18} />
        <Text className="font-semibold text-gold-ink text-xs">{t('mais', { n: pr })}</Text>
      </View>
    </View>
  );
}
