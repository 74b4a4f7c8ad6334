import type { NativeScrollEvent } from 'react-native';

/** The props with which a scroll view keeps what it shows in place while content is added above. */
export const END_ANCHORED: object = { maintainVisibleContentPosition: { minIndexForVisible: 0 } };

/** How far it has scrolled from its top. */
export const distanceFromTop = ({ contentOffset }: NativeScrollEvent) => contentOffset.y;
