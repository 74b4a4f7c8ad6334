import { Text } from 'react-native';

/** A one-line text that honours `adjustsFontSizeToFit` and `minimumFontScale`. */
export const FittedText = Text;
