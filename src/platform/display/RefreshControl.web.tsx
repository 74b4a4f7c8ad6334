import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, View } from 'react-native';

const TRIGGER_DISTANCE = 64;
const DISC = 40;
const RESISTANCE = 0.5;
const SLOP = 8;

/** Pull to refresh by finger or by mouse. The scroll view it belongs to arrives as its child. */
export function RefreshControl({
  refreshing,
  onRefresh,
  tintColor,
  progressBackgroundColor,
  style,
  children,
}: RefreshControlProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [pull, setPull] = useState(0);
  const refresh = useEffectEvent(() => {
    if (!refreshing) void onRefresh?.();
  });

  useEffect(() => {
    if (frame.current) return watchPull(frame.current, setPull, () => refresh());
  }, []);

  const offset = refreshing ? TRIGGER_DISTANCE : Math.min(pull, TRIGGER_DISTANCE * 1.25);

  return (
    <View style={[{ flexGrow: 1, flexShrink: 1, overflow: 'hidden' }, style]}>
      <div ref={frame} style={{ display: 'contents' }}>
        {children}
      </div>
      {offset > 0 && (
        <View
          aria-hidden
          testID="refresh-indicator"
          className="pointer-events-none absolute items-center justify-center self-center rounded-full shadow-md"
          style={{
            top: offset - DISC - SLOP,
            width: DISC,
            height: DISC,
            opacity: offset / TRIGGER_DISTANCE,
            backgroundColor: progressBackgroundColor,
          }}
        >
          <ActivityIndicator animating={refreshing} hidesWhenStopped={false} color={tintColor} />
        </View>
      )}
    </View>
  );
}

const pointOf = (event: MouseEvent | TouchEvent) => ('touches' in event ? event.touches[0] : event);

/** A pull starts only with everything under the pointer scrolled to its top, and never in a text field. */
function canPullFrom(target: EventTarget | null, frame: HTMLElement): boolean {
  if (!(target instanceof Element) || target.closest('input, textarea')) return false;
  for (let node: Element | null = target; node && node !== frame; node = node.parentElement) {
    if (node.scrollTop > 0) return false;
  }
  return true;
}

// Mouse and touch events, not pointer events: a browser cancels those as soon as it thinks of scrolling.
function watchPull(frame: HTMLElement, onPull: (distance: number) => void, onTrigger: () => void) {
  const listening = new AbortController();
  const options = { signal: listening.signal, passive: true };
  let origin: { x: number; y: number } | null = null;
  let distance = 0;

  function start(event: MouseEvent | TouchEvent) {
    const point = pointOf(event);
    const isMainButton = !('button' in event) || event.button === 0;
    origin =
      point && isMainButton && canPullFrom(event.target, frame)
        ? { x: point.clientX, y: point.clientY }
        : null;
  }

  function move(event: MouseEvent | TouchEvent) {
    const point = pointOf(event);
    if (!origin || !point) return;
    const down = point.clientY - origin.y;
    if (distance === 0 && (down < -SLOP || Math.abs(point.clientX - origin.x) > Math.max(down, SLOP))) {
      origin = null;
      return;
    }
    distance = Math.max(0, down - SLOP) * RESISTANCE;
    if (distance > 0) getSelection()?.removeAllRanges();
    onPull(distance);
  }

  function end(event: Event) {
    if (distance >= TRIGGER_DISTANCE && event.type !== 'touchcancel') onTrigger();
    if (distance > 0) swallowNextClick();
    origin = null;
    distance = 0;
    onPull(0);
  }

  // A mouse released over the card it started on would also press that card.
  function swallowNextClick() {
    frame.addEventListener('click', (event) => event.stopPropagation(), {
      capture: true,
      signal: AbortSignal.timeout(0),
    });
  }

  for (const type of ['mousedown', 'touchstart'] as const) frame.addEventListener(type, start, options);
  for (const type of ['mousemove', 'touchmove'] as const) window.addEventListener(type, move, options);
  for (const type of ['mouseup', 'touchend', 'touchcancel']) window.addEventListener(type, end, options);
  frame.addEventListener('dragstart', (event) => event.preventDefault(), { signal: listening.signal });
  return () => listening.abort();
}
