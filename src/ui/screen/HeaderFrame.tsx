import { type ReactNode, use } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLUMN } from './column';
import { RecuoDoEcra, SCREEN_GUTTER, VERTICAL_PADDING } from './recuo';

/** What keeps a header off the window's edge: the status bar, or in a browser, which has none, this padding. */
export const useHeaderRoom = () => (useSafeAreaInsets().top === 0 ? VERTICAL_PADDING : 0);

/** Keeps a header that does not scroll in line with the content. A `Screen` does as much for its first child. */
export function HeaderFrame({ children }: { children: ReactNode }) {
  const room = useHeaderRoom();
  const paddingHorizontal = Math.max(0, SCREEN_GUTTER - use(RecuoDoEcra));
  return (
    <View style={[COLUMN, { paddingHorizontal, paddingTop: paddingHorizontal > 0 ? room : 0 }]}>
      {children}
    </View>
  );
}
