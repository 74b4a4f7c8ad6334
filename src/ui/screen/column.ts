import { useWindowDimensions } from 'react-native';

const COLUMN_WIDTH = 600;

/** Keeps a view to a readable width in the middle of a wide window. On a phone it is the whole width. */
export const COLUMN = { width: '100%', maxWidth: COLUMN_WIDTH, alignSelf: 'center' } as const;

/** For what must know its width before it is laid out. */
export function useColumnWidth(): number {
  return Math.min(COLUMN_WIDTH, useWindowDimensions().width);
}
