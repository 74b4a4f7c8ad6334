import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useLogo } from '@/ui/brand/logos';
import { useTheme } from '@/ui/theme/ThemeProvider';

const FADE_MS = 150;
const LOGO = { width: 132, height: 106, opacity: 0.5 };

/** A card's cover picture, or the brand's logo while the therapist has none. */
export function Capa({ url }: { url?: string | null }) {
  const { tokens } = useTheme();
  const logo = useLogo();

  return (
    <View
      aria-hidden
      className="h-30 items-center justify-center overflow-hidden rounded-xl border border-line sm:h-72"
    >
      {url ? (
        <Image
          source={url}
          recyclingKey={url}
          accessibilityLabel=""
          contentFit="cover"
          transition={FADE_MS}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <>
          <LinearGradient
            colors={[tokens.primaryTint, tokens.surface]}
            start={[0, 0]}
            end={[1, 1]}
            style={StyleSheet.absoluteFill}
          />
          <Image source={logo} accessibilityLabel="" contentFit="contain" style={LOGO} />
        </>
      )}
    </View>
  );
}
