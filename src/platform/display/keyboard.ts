import { Platform } from 'react-native';

/** Android draws the app edge to edge and lets the keyboard cover it; on iOS a scroll view makes room by itself. */
export const keyboardCoversScrollViews = Platform.OS === 'android';
