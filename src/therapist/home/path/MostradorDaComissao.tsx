import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { commissionLabelAt } from '@/rules/money/commission';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { FixedText } from '@/ui/theme/textScale';
import { type Avanco, enchimento, faltaPara, PARAGENS } from './escadaDaComissao';

const ESPERA_MS = 300;
const ENCHER = { duration: 1200, easing: Easing.out(Easing.cubic) };

/** The commission ladder as a track with a stop for each rate. */
export function MostradorDaComissao({ bps, ...avanco }: Avanco & { bps: number }) {
  const t = useTranslations('passe');
  const { tokens } = useTheme();
  const aoFim = cn('text-right', useLocaleControl().isRtl && 'web:text-left');
  const alvo = enchimento(avanco.total);
  const cheio = useSharedValue(0);
  const largura = useAnimatedStyle(() => ({ width: `${cheio.get() * 100}%` }));

  useEffect(() => {
    cheio.set(withDelay(ESPERA_MS, withTiming(alvo, ENCHER)));
  }, [cheio, alvo]);

  return (
    <View className="gap-2 py-1">
      <View className="flex-row items-center justify-between">
        <View className="absolute inset-x-2 top-1.25 h-1.5 overflow-hidden rounded-full bg-line">
          <Animated.View
            style={[{ height: '100%', borderRadius: 3, backgroundColor: tokens.primary }, largura]}
          />
        </View>
        {PARAGENS.map((paragem) => (
          <View
            key={paragem.nivel}
            className={cn(
              'size-4 rounded-full border-2',
              faltaPara(paragem, avanco).atingido
                ? 'border-primary bg-primary'
                : 'border-line-strong bg-surface',
            )}
          />
        ))}
      </View>
      <FixedText>
        <View className="flex-row gap-2">
          {PARAGENS.map((paragem, i) => (
            <View
              key={paragem.nivel}
              accessible
              className={cn(
                'flex-1 items-center',
                i === 0 && 'items-start',
                i === PARAGENS.length - 1 && 'items-end',
              )}
            >
              <Text className={cn('font-bold text-base', paragem.bps === bps && 'text-primary')}>
                {commissionLabelAt(paragem.bps)}
              </Text>
              <Text className="text-2xs text-muted">
                {t('nivelCurto', { n: Math.max(1, paragem.nivel) })}
              </Text>
              {paragem.marcacoes > 0 && (
                <Text
                  className={cn('text-2xs text-muted', i === PARAGENS.length - 1 ? aoFim : 'text-center')}
                >
                  {t('comissao.marcacoes', { count: paragem.marcacoes })}
                </Text>
              )}
            </View>
          ))}
        </View>
      </FixedText>
    </View>
  );
}
