import { View } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CAIXA_DO_GLOBO } from '../globo';
import { CLARO, ESCURO } from '../paletas';

/** What stands in for the flat globe where the 2D canvas does not work. */
export function SemTela() {
  const { oceanFim } = useTheme().name === 'dark' ? ESCURO : CLARO;
  return <View style={[CAIXA_DO_GLOBO, { backgroundColor: oceanFim }]} />;
}
