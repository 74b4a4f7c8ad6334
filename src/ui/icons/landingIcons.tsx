import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { Icon } from './Icon';
import { filled, ICONS, type IconDef, outline, path } from './icons';

const LANDING_ICONS: Record<string, IconDef> = {
  pin: ICONS.pin,
  shield: ICONS.escudo,
  tag: ICONS.etiqueta,
  badge: ICONS.medalha,
  lock: ICONS.cadeado,
  chat: ICONS.conversa,
};

const FEATURE_ICONS: Record<string, IconDef> = {
  receipt: outline(path('M6 3h12v18l-3-2-3 2-3-2-3 2z'), path('M9.5 8.5h5M9.5 12.5h5')),
  report: outline(
    path('M7 3h10a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2z'),
    path('M9 8h6M9 12h6M9 16h4'),
  ),
  wallet: outline(
    path('M5 6h14a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2z'),
    path('M3 10h18M15.5 14.5h2'),
  ),
};

const DOWNLOAD = outline(path('M12 4v11M7.5 10.5 12 15l4.5-4.5M5 20h14'));
const LEAF = filled(path('M12 1.5c8.5 6.5 8.5 14.5 0 21-8.5-6.5-8.5-14.5 0-21z'));

interface GlyphProps {
  size?: number;
  color: string;
}

/** An unknown name draws the star. */
export function LandingIcon({ name, size = 24, color }: GlyphProps & { name: string }) {
  return <Icon def={LANDING_ICONS[name] ?? ICONS.estrela} size={size} color={color} />;
}

/**
 * An unknown name draws the download arrow.
 * @public
 */
export function FeatIcon({ name, color }: { name: string; color: string }) {
  return <Icon def={FEATURE_ICONS[name] ?? DOWNLOAD} size={18} color={color} />;
}

export function Leaf({ size, color }: Required<GlyphProps>) {
  return <Icon def={LEAF} size={size} color={color} />;
}

export function Sparkle({ size = 14, color }: GlyphProps) {
  return <Icon name="faisca" size={size} color={color} />;
}

export function SearchIcon({ size = 16, color }: GlyphProps) {
  return <Icon name="procurar" size={size} color={color} strokeWidth={2.2} />;
}

/** A `LandingIcon` framed in a tinted tile. */
export function Seal({ name, tone = 'primary' }: { name: string; tone?: 'primary' | 'bronze' }) {
  const { tokens } = useTheme();

  return (
    <View
      className="size-13 items-center justify-center overflow-hidden rounded-2xl border"
      style={{ borderColor: `${tokens[tone]}2e` }}
    >
      <LinearGradient
        colors={[tokens[`${tone}Tint`], tokens.surface]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <View className="pointer-events-none absolute inset-x-2 top-0 h-px bg-white/50" />
      <LandingIcon name={name} color={tokens[`${tone}Ink`]} />
    </View>
  );
}
