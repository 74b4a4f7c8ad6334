// The pieces of the illustrations: mock-ups of the app in which bars and dots stand for texts and photos.
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { Icon } from '@/ui/icons/Icon';
import { outline, path } from '@/ui/icons/icons';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Aguada } from '../kit/fundos';

/**
 * These are bare path strings, which Ico turns into icon definitions when it renders. Pass them to
 * Ico, or to a piece that uses it, such as Caption or Selo.
 */
export const CADEADO = 'M7 10V7a5 5 0 0 1 10 0v3M5 10h14v10H5z';
export const VISTO = 'M20 6 9 17l-5-5';
export const CARTAO = 'M3 7h18v10H3zM3 10h18';
export const POLEGAR = 'M7 10v11M2 13v6M14 4l-1 5h6l-1.5 9H7V9z';
export const PESSOA = 'M20 21a8 8 0 1 0-16 0M12 11a4 4 0 1 0 0-8 4 4 0 0 0 0 8z';
/**
 * Unlike the strings above, this is a finished definition, so it goes to Icon directly and not
 * through Ico.
 */
const SETA = outline(path('M5 12h14M13 6l6 6-6 6'));
/**
 * Drawn on a 20 by 20 grid, which the viewBox in StarsOutline has to match.
 */
const ESTRELA = 'M10 1.8l2.5 5 5.5.8-4 3.9.95 5.5L10 14.4 5.1 17l.95-5.5-4-3.9 5.5-.8L10 1.8z';

/**
 * Looked up by tone and then by theme name: a bronze panel in the dark theme gets
 * rgba(42,32,25,0.6). A new tone needs both entries.
 */
const AGUADAS = {
  bronze: { light: 'rgba(246,233,225,0.6)', dark: 'rgba(42,32,25,0.6)' },
  primary: { light: 'rgba(230,241,238,0.55)', dark: 'rgba(20,48,42,0.55)' },
};

/**
 * The wash comes before the children so that it lies behind them, and overflow-hidden cuts it to
 * the rounded corners.
 */
export function Panel({ tone, children }: { tone: keyof typeof AGUADAS; children: ReactNode }) {
  const { name, tokens } = useTheme();

  return (
    <View className="overflow-hidden rounded-2xl border border-line p-3.5">
      <Aguada cores={[AGUADAS[tone][name], tokens.surface2]} />
      {children}
    </View>
  );
}

export function MiniCard({ className, children }: { className?: string; children: ReactNode }) {
  return <View className={cn('rounded-xl bg-surface p-3', className)}>{children}</View>;
}

/**
 * Without w the bar stretches to its parent's width in a column; with w it has that many pixels,
 * but no more than the parent has. c replaces the theme's line colour.
 */
export function Bar({ w, c }: { w?: number; c?: string }) {
  const { tokens } = useTheme();
  return (
    <View className="h-2 max-w-full rounded-full" style={{ width: w, backgroundColor: c ?? tokens.line }} />
  );
}

/** `visto` pins a check mark of that colour to its corner. */
export function Dot({ s = 40, visto }: { s?: number; visto?: 'accent' | 'primary' }) {
  const { tokens } = useTheme();

  // The check mark keeps its 20 pixel size whatever s is. Its border takes 2 on each side, which
  // leaves 16 for the 14 pixel icon. The negative offsets let it overhang the corner, so a parent
  // that clips closely would cut it.
  return (
    <View className="rounded-full bg-line/70" style={{ width: s, height: s }}>
      {visto && (
        <View
          className="absolute -end-1 -bottom-1 size-5 items-center justify-center rounded-full border-2 border-surface"
          style={{ backgroundColor: tokens[visto] }}
        >
          <Ico d={VISTO} color={visto === 'accent' ? tokens.onAccent : tokens.onPrimary} />
        </View>
      )}
    </View>
  );
}

/**
 * Builds the definition on each render, which suits these small pictures, and fixes the size and
 * stroke so that the icons match.
 */
export function Ico({ d, color }: { d: string; color: string }) {
  return <Icon def={outline(path(d))} size={14} strokeWidth={1.9} color={color} />;
}

/** An arrow in the reading direction. */
export function SetaDoCartao({ size = 14, color }: { size?: number; color?: string }) {
  const { tokens } = useTheme();
  const { isRtl } = useLocaleControl();

  // The path points right, so right-to-left languages mirror it: scaleX -1 flips it in place
  // without changing its size.
  return (
    <View style={isRtl && { transform: [{ scaleX: -1 }] }}>
      <Icon def={SETA} size={size} strokeWidth={2} color={color ?? tokens.muted} />
    </View>
  );
}

export function StarsOutline() {
  const { tokens } = useTheme();

  // Five outlines with no fill, so no rating is suggested. The 20 unit grid is drawn at 13 pixels,
  // which turns the 1.4 stroke into about 0.9.
  return (
    <View aria-hidden className="flex-row gap-0.5">
      {[1, 2, 3, 4, 5].map((estrela) => (
        <Svg key={estrela} width={13} height={13} viewBox="0 0 20 20">
          <Path d={ESTRELA} fill="none" stroke={tokens.line} strokeWidth={1.4} />
        </Svg>
      ))}
    </View>
  );
}

/**
 * Takes a plain string, because the content goes straight into a Text; the icon and words share
 * the accent ink.
 */
export function Selo({ icon, children }: { icon: string; children: string }) {
  const { tokens } = useTheme();

  return (
    <View className="flex-row items-center gap-1 rounded-full bg-accent-tint px-3 py-1">
      <Ico d={icon} color={tokens.accentInk} />
      <Text className="font-semibold text-2xs text-accent-ink">{children}</Text>
    </View>
  );
}

export function PerguntaDoCartao({ children }: { children: string }) {
  return <Text className="mb-2 font-medium text-2xs text-muted">{children}</Text>;
}

/**
 * flex-1 gives the text the width left beside the icon, so a long translation wraps there instead
 * of running out of the panel.
 */
export function Caption({ icon, children }: { icon: string; children: string }) {
  const { tokens } = useTheme();

  return (
    <View className="mt-3 flex-row items-center gap-1.5">
      <Ico d={icon} color={tokens.muted} />
      <Text className="flex-1 text-2xs text-muted">{children}</Text>
    </View>
  );
}
