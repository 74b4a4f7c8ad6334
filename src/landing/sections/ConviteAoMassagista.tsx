import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { COMMISSION_LABEL } from '@/rules/money/commission';
import { Button } from '@/ui/Button';
import { Reveal } from '@/ui/motion/Reveal';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Coluna } from '../kit/Coluna';
import { Aura } from '../kit/fundos';
import { H2, Kicker } from '../kit/titulos';
import { useEntrar } from '../useEntrar';

export function ConviteAoMassagista() {
  const t = useTranslations('home.therapist');
  const { tokens } = useTheme();
  const entrar = useEntrar();

  return (
    <Coluna>
      <Reveal>
        <View className="gap-8 overflow-hidden rounded-sheet border border-accent/20 bg-surface-2 p-6 sm:flex-row sm:items-center sm:p-8">
          <Aura cor={tokens.accentTint} diametro={288} className="-top-24 -right-20" />
          <View className="gap-3 sm:flex-1">
            <Kicker tone="accent">{t('kicker')}</Kicker>
            <H2>{t('title')}</H2>
            <Text className="text-base text-muted">{t('desc')}</Text>
            <View className="mt-3 sm:self-start">
              <Button label={t('cta')} onPress={entrar} />
            </View>
          </View>
          <View className="rounded-2xl border border-line bg-surface p-5 sm:flex-1">
            <Kicker tone="accent">{t('receiptTitle')}</Kicker>
            <Parcela nome={t('fee')} valor={t('feeValue')} />
            <Parcela nome={t('commission')} valor={COMMISSION_LABEL} destacada />
            <Parcela nome={t('payoutLabel')} valor={t('payoutValue')} />
            <Text className="pt-3 text-caption text-muted">{t('net')}</Text>
          </View>
        </View>
      </Reveal>
    </Coluna>
  );
}

function Parcela({ nome, valor, destacada }: { nome: string; valor: string; destacada?: boolean }) {
  return (
    <View className="flex-row flex-wrap items-center gap-x-3 gap-y-1.5 border-line border-b py-3">
      <Text className="text-muted text-sm">{nome}</Text>
      <Text
        className={cn(
          'max-w-full grow text-right',
          destacada ? 'font-display text-accent-ink text-xl' : 'font-medium text-sm',
        )}
      >
        {valor}
      </Text>
    </View>
  );
}
