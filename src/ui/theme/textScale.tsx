import { createContext, type ReactNode, use } from 'react';
import { PixelRatio } from 'react-native';

/** How far the system's text size may enlarge each kind of text. */
export const TEXT_SCALE = { body: 2, heading: 1.5, fixed: 1.3 } as const;

/** Below the step that most people with large text choose: 1.3 on Android, 1.24 on an iPhone. */
const LARGE_FROM = 1.2;

const LARGE_SIZE = /\btext-(title|headline|[2-9]xl|\[[2-9]\dpx)/;

const Limit = createContext<number>(TEXT_SCALE.body);

/** The system's text size. A context, as every text follows it. */
export const FontScale = createContext(PixelRatio.getFontScale());

/** Around what has no room to grow: a grid, a toolbar, the labels over a picture or a map. */
export function FixedText({ children }: { children: ReactNode }) {
  return <Limit value={TEXT_SCALE.fixed}>{children}</Limit>;
}

/**
 * The `maxFontSizeMultiplier` of a text. The larger it already is, the less it grows, so that a word still fits a line.
 * A title grows only once rows are stacked: until then it may have half a line.
 */
export function useTextLimit(className = ''): number {
  const limit = use(Limit);
  const isStacked = useLargeText();
  if (LARGE_SIZE.test(className)) return isStacked ? TEXT_SCALE.fixed : 1;
  return className.includes('font-display') ? Math.min(limit, TEXT_SCALE.heading) : limit;
}

/** Whether text is so large that what stands side by side should be stacked. */
export function useLargeText(): boolean {
  return use(FontScale) > LARGE_FROM;
}
