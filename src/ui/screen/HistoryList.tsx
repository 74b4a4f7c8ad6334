import {
  type ReactNode,
  startTransition,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type NativeScrollEvent, ScrollView, type ScrollViewInstance } from 'react-native';
import { announce } from '@/platform/accessibility/screenReader';
import { distanceFromTop, END_ANCHORED } from '@/platform/display/endAnchor';
import { depoisDe } from '../activity/depoisDe';

const FIRST_ROWS = 16;
const MORE_ROWS = 40;
/** A reader this close to the end, in points, follows what is added there. */
const END_SLACK = 24;

interface HistoryListProps<T> {
  /** The oldest first. */
  rows: readonly T[];
  renderRow: (row: T) => ReactNode;
  /** What to say of a row that arrives while the list is open. */
  announcementOf: (row: T) => string | null;
  /** The list goes to its end whenever this changes. */
  endsWith: string | undefined;
  className: string;
  /** What follows the last row. */
  children?: ReactNode;
}

/**
 * Opens on its latest row and draws the older ones as the reader goes back. An inverted list would too, but screen
 * readers go by the order in which views are laid out, and would read it backwards.
 */
export function HistoryList<T extends { id: string }>(props: HistoryListProps<T>) {
  const { rows, renderRow, announcementOf, endsWith, className, children } = props;
  const scroll = useRef<ScrollViewInstance>(null);
  const isAtEnd = useRef(true);
  const [drawn, setDrawn] = useState(FIRST_ROWS);
  useArrivals(rows, announcementOf);

  const drawMore = () => startTransition(() => setDrawn(drawn + MORE_ROWS));
  const drawPastTheFold = useEffectEvent(drawMore);
  useEffect(() => depoisDe(0, drawPastTheFold), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change is what it waits for
  useLayoutEffect(() => {
    isAtEnd.current = true;
    scroll.current?.scrollToEnd({ animated: false });
  }, [endsWith]);

  function stayAtEnd() {
    if (isAtEnd.current) scroll.current?.scrollToEnd({ animated: false });
  }

  function onScroll(event: NativeScrollEvent) {
    const above = distanceFromTop(event);
    const window = event.layoutMeasurement.height;
    isAtEnd.current = event.contentSize.height - window - above < END_SLACK;
    if (above < window && drawn < rows.length) drawMore();
  }

  return (
    <ScrollView
      ref={scroll}
      onLayout={stayAtEnd}
      onContentSizeChange={stayAtEnd}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent)}
      scrollEventThrottle={100}
      tabIndex={0}
      keyboardShouldPersistTaps="handled"
      className="flex-1 web:min-h-36 web:basis-0"
      contentContainerClassName={className}
      {...END_ANCHORED}
    >
      {rows.slice(-drawn).map(renderRow)}
      {children}
    </ScrollView>
  );
}

function useArrivals<T extends { id: string }>(
  rows: readonly T[],
  announcementOf: (row: T) => string | null,
) {
  const known = useRef<ReadonlySet<string>>(null);

  const sayNew = useEffectEvent(() => {
    const before = known.current;
    known.current = new Set(rows.map(({ id }) => id));
    const news = before ? rows.filter(({ id }) => !before.has(id)).map(announcementOf) : [];
    const text = news.filter(Boolean).join('. ');
    if (text) announce(text);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change is what it waits for
  useEffect(sayNew, [rows]);
}
