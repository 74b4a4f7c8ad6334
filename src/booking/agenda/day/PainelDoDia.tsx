/*
 * Shows an open day as a dialog, with a bar for stepping and closing above the content it is
 * given. The parent owns the day and the `entrada` value: the panel reads that value to place
 * itself, from 0 over the door to 1 at full size. The arrows and the close button only report
 * through callbacks, and the parent then changes the title and content or removes the panel.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useDialogFocus } from '@/platform/accessibility/useDialogFocus';
import { IconButton } from '@/ui/IconButton';
import { MarcaDagua } from '@/ui/surfaces/MarcaDagua';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { TEXT_SCALE } from '@/ui/theme/textScale';
import type { partidaDoPainel } from '../geometria';
import { Seta } from '../Seta';

interface PainelDoDiaProps {
  titulo: string;
  /**
   * Only the backward arrow obeys this; there is no last day.
   */
  ePrimeiro: boolean;
  /**
   * The shift and scale that lay the full-size panel over its door when `entrada` is 0.
   */
  partida: ReturnType<typeof partidaDoPainel>;
  entrada: SharedValue<number>;
  onMudarDia: (passo: 1 | -1) => void;
  onFechar: () => void;
  children: ReactNode;
}

/** Grows out of a door until it covers the agenda. */
export function PainelDoDia({
  titulo,
  ePrimeiro,
  partida,
  entrada,
  onMudarDia,
  onFechar,
  children,
}: PainelDoDiaProps) {
  const t = useTranslations('agenda');
  const { name, tokens } = useTheme();
  const dialog = useDialogFocus();

  const crescimento = useAnimatedStyle(() => {
    // The share of the growth still to come. At `entrada` 0.75 it is 0.25, so a panel that began
    // at scale 0.2 stands at 1 - 0.8 * 0.25 = 0.8, a quarter of the shift away from its place.
    const falta = 1 - entrada.get();
    // The panel is opaque from 0.12 on, so nearly all of the growth is seen. The shifts stand
    // before the scale, which therefore does not shrink them.
    return {
      opacity: interpolate(entrada.get(), [0, 0.12], [0, 1], 'clamp'),
      transform: [
        { translateX: partida.dx * falta },
        { translateY: partida.dy * falta },
        { scale: 1 - (1 - partida.escala) * falta },
      ],
    };
  });

  // The title is a polite live region, so a screen reader can announce the new day while the focus
  // stays on the arrow. The watermark comes first, to lie under the content, and lets touches
  // through.
  return (
    <Animated.View
      ref={dialog}
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      aria-label={titulo}
      style={[StyleSheet.absoluteFill, crescimento]}
    >
      <View className="flex-1 overflow-hidden rounded-panel border border-line bg-surface">
        <View className="pointer-events-none absolute inset-x-0 bottom-14 items-center">
          <MarcaDagua largura={236} cor={tokens.bronze} opacidade={name === 'dark' ? 0.09 : 0.07} />
        </View>
        <View className="flex-row items-center gap-1 border-line border-b p-2">
          <Seta
            nua
            direcao="anterior"
            rotulo={t('diaAnterior')}
            disabled={ePrimeiro}
            onPress={() => onMudarDia(-1)}
          />
          <Text
            role="heading"
            aria-level={2}
            aria-live="polite"
            numberOfLines={2}
            adjustsFontSizeToFit
            maxFontSizeMultiplier={TEXT_SCALE.fixed}
            className="flex-1 text-center font-display text-sm xs:text-lead"
          >
            {titulo}
          </Text>
          <Seta nua direcao="seguinte" rotulo={t('diaSeguinte')} onPress={() => onMudarDia(1)} />
          <IconButton
            label={t('fecharDia')}
            icon="fechar"
            iconSize={18}
            color={tokens.muted}
            hitSlop={0}
            onPress={onFechar}
            className="size-11 border-0 bg-surface-2 xs:ms-2"
          />
        </View>
        {children}
      </View>
    </Animated.View>
  );
}
