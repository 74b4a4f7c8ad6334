import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { COMMISSION_LABEL } from '@/rules/money/commission';
import { Button } from '@/ui/Button';
import { Leaf } from '@/ui/icons/landingIcons';
import { Reveal } from '@/ui/motion/Reveal';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { alfa } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Coluna, useCompacto } from '../kit/Coluna';
import { Aguada } from '../kit/fundos';
import { Abertura, Kicker } from '../kit/titulos';
import { useEntrar } from '../useEntrar';

const LADOS = {
  client: { cor: 'bronze', borda: 'border-bronze/25', kicker: 'text-bronze-ink', folha: 0.2, atraso: 0 },
  therapist: { cor: 'primary', borda: 'border-primary/20', kicker: 'text-primary', folha: 0.15, atraso: 90 },
} as const;

/** The two ways in: as a client, or as a therapist. */
export function Portas() {
  const t = useTranslations('home.doors');
  const entrar = useEntrar();

  return (
    <Coluna className="gap-7">
      <Abertura de="doors" center />
      <View className="gap-3 sm:flex-row sm:gap-5">
        <Porta lado="client">
          <Pressable
            tato="medio"
            redondo={false}
            onPress={entrar}
            className="min-h-12 justify-center overflow-hidden rounded-full bg-bronze px-5"
          >
            <Text className="text-center font-semibold text-base text-on-bronze">{t('clientCta')}</Text>
          </Pressable>
        </Porta>
        <Porta lado="therapist">
          <Button label={t('therapistCta')} onPress={entrar} />
        </Porta>
      </View>
    </Coluna>
  );
}

function Porta({ lado, children }: { lado: keyof typeof LADOS; children: ReactNode }) {
  const t = useTranslations('home.doors');
  const { tokens } = useTheme();
  const compacto = useCompacto();
  const { cor, borda, kicker, folha, atraso } = LADOS[lado];

  return (
    <Reveal delay={atraso} style={!compacto && { flex: 1 }}>
      <View
        className={cn(
          'grow overflow-hidden rounded-sheet border',
          borda,
          compacto ? 'gap-2 p-5' : 'gap-3 p-8',
        )}
      >
        <Aguada cores={[tokens[`${cor}Tint`], tokens.surface]} />
        {!compacto && (
          <View className="absolute -top-3 -right-3" style={{ transform: [{ rotate: '35deg' }] }}>
            <Leaf size={112} color={alfa(tokens[cor], folha)} />
          </View>
        )}
        <Kicker className={kicker}>{t(`${lado}Kicker`)}</Kicker>
        <Text role="heading" aria-level={3} className={cn('font-display', compacto ? 'text-xl' : 'text-2xl')}>
          {t(`${lado}Title`)}
        </Text>
        {!compacto && (
          <Text className="text-body text-muted">{t(`${lado}Body`, { fee: COMMISSION_LABEL })}</Text>
        )}
        <View className="mt-auto pt-3">{children}</View>
      </View>
    </Reveal>
  );
}
