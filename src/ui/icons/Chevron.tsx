import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTheme } from '../theme/ThemeProvider';
import { Icon } from './Icon';

interface ChevronProps {
  /** Points against the reading direction. */
  back?: boolean;
  size?: number;
  color?: string;
}

/** The arrow at the end of a row that leads on. It follows the reading direction. */
export function Chevron({ back = false, size = 16, color }: ChevronProps) {
  const { tokens } = useTheme();
  const { isRtl } = useLocaleControl();
  const pointsLeft = isRtl !== back;

  return (
    <View style={pointsLeft && { transform: [{ scaleX: -1 }] }}>
      <Icon name="seta" size={size} color={color ?? tokens.muted} />
    </View>
  );
}
