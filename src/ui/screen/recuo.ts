import { createContext } from 'react';

/** The side padding of a screen's content. */
export const SCREEN_GUTTER = 20;
export const VERTICAL_PADDING = 24;

/** The side padding that the enclosing frame already applies. */
export const RecuoDoEcra = createContext(0);
