import { I18nManager, Platform } from 'react-native';

/** How a new screen comes in. iOS mirrors it by itself. A phone changes its direction only by starting the app again. */
export const SLIDE_IN =
  Platform.OS === 'android' && I18nManager.isRTL ? 'slide_from_left' : 'slide_from_right';
