import { Platform } from 'react-native';

/** Where this device gets the app. A browser is sent to Google's. */
export const appStore = Platform.OS === 'ios' ? 'apple' : 'google';
