import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { type Milestone, milestoneProgress } from '@/rules/pass/milestones';
import { ProgressBar } from '@/ui/ProgressBar';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

/** What is missing to the next milestone, over a bar from the last one to it. */
export function ProgressoDoMarco({ total }: { total: number }) {
  const t = useTranslations('milestones');
  const { count, earned, next, pct, faltam } = milestoneProgress(total);
  const ultimo = earned.at(-1);
  const ponta = (marco: Milestone) => `${t(`nomes.${marco.key}`)} · ${marco.count}`;

  function legenda() {
    if (!next) return t('todos');
    if (next.secret) return t('faltamProximo', { count: faltam });
    return t('faltamPara', { count: faltam, marco: t(`nomes.${next.key}`) });
  }

  return (
    <View className="gap-2">
      <Text className={cn('text-sm', next ? 'text-muted' : 'font-medium text-primary')}>{legenda()}</Text>
      <View
        accessible
        role="progressbar"
        aria-label={t('barAria')}
        {...(next
          ? { 'aria-valuemin': ultimo?.count ?? 0, 'aria-valuemax': next.count, 'aria-valuenow': count }
          : { 'aria-valuetext': t('todos') })}
      >
        <ProgressBar value={pct / 100} className="bg-line" />
      </View>
      {next && (
        <View aria-hidden className="flex-row justify-between gap-3">
          <Text className="text-muted text-xs">{ultimo ? ponta(ultimo) : '0'}</Text>
          <Text className="text-muted text-xs">{next.secret ? next.count : ponta(next)}</Text>
        </View>
      )}
    </View>
  );
}
