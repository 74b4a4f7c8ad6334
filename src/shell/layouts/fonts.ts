import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold';
import { Sora_600SemiBold } from '@expo-google-fonts/sora/600SemiBold';
import { Sora_700Bold } from '@expo-google-fonts/sora/700Bold';
import { weightOfFace } from '@/ui/theme/textDefaults';

/** Imported weight by weight: the packages' own entry points would bundle every face. */
const FILES = {
  Inter_400Regular,
  Inter_500Medium,
  Inter_600SemiBold,
  Inter_700Bold,
  Sora_600SemiBold,
  Sora_700Bold,
};

/** Each face is declared with its weight, so a text that asks for that weight is not thickened again. */
export const FONTS = Object.entries(FILES).map(([fontFamily, path]) => ({
  fontFamily,
  fontDefinitions: [{ path, weight: weightOfFace(fontFamily) }],
}));
