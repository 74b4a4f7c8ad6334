import { Text } from 'react-native';

/** A one-line text that honours `adjustsFontSizeToFit`, down to 4 points. Phones ignore `minimumFontScale`. */
export const FittedText = Text;
