import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import type * as Native from './direction';

export const isLaidOutRtl: typeof Native.isLaidOutRtl = (wantedRtl) => wantedRtl;

/** `DirectionRoot` turns the page round as it renders, with no reload. */
export const keepLayoutDirection: typeof Native.keepLayoutDirection = () => false;
export const applyLayoutDirection: typeof Native.applyLayoutDirection = async () => {};

export const DirectionRoot: typeof Native.DirectionRoot = ({ rtl, lang, children }) => {
  const dir = rtl ? 'rtl' : 'ltr';

  // The document's direction mirrors class names and dialogs; inline start and end styles follow the view's.
  useLayoutEffect(() => {
    document.documentElement.dir = dir;
    document.documentElement.lang = lang;
  }, [dir, lang]);

  // Clipped, because a box that only hides its overflow still scrolls to reach what has slid off the screen.
  return (
    <View {...{ dir }} className="flex-1 overflow-clip">
      {children}
    </View>
  );
};

/** Browsers count from the reading start, so right to left the offsets are negative. */
export const leftmostOffset = (range: number, isRtl: boolean) => (isRtl ? -range : 0);
