import { Platform } from 'react-native';

/**
 * The props of something drawn that is said in words, alone or within a button. Android leaves an accessible view out of
 * the name of the button around it, and stops at it separately.
 */
export const spokenAs = (label: string): object => ({
  role: 'img',
  'aria-label': label,
  accessible: Platform.OS !== 'android',
  collapsable: false,
});
