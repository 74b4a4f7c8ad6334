import { Platform } from 'react-native';

/** Android draws the app edge to edge and lets the keyboard cover it; on iOS a scroll view makes room by itself. */
export const keyboardCoversScrollViews = Platform.OS === 'android';

/** iOS measures its keyboard from the bottom of the screen, Android from the top of the system's bar. */
export const keyboardIncludesSystemBar = Platform.OS === 'ios';
