import {
  type ComponentProps,
  createContext,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
} from 'react';
import { type HostInstance, Keyboard, ScrollView, type ScrollViewInstance } from 'react-native';

/** Leaves room for the box that a line usually stands in. */
const MARGIN = 40;

/** Null where nothing scrolls, and in a window of its own, which the screen under it cannot move. */
export const BringIntoView = createContext<((view: HostInstance) => unknown) | null>(null);

/** A ref for a view that must be seen: it is scrolled to as `news` appears or changes, and then left alone. */
export function useIntoView<View extends HostInstance = HostInstance>(news: unknown) {
  const bringIntoView = use(BringIntoView);
  const ref = useRef<View>(null);
  const show = useEffectEvent(() => ref.current && bringIntoView?.(ref.current));

  useEffect(() => {
    if (news) show();
  }, [news]);

  return ref;
}

const edgesOf = (view: HostInstance) =>
  new Promise<{ top: number; bottom: number }>((resolve) =>
    view.measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height })),
  );

type Props = ComponentProps<typeof ScrollView> & {
  /** How much of its bottom lies under a floating bar. */
  covered?: number;
};

/** A vertical scroll view that moves, by as little as it takes, to show whatever asks through `useIntoView`. */
export function RevealingScrollView({ ref, covered = 0, children, ...props }: Props) {
  const scroll = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scroll.current as ScrollViewInstance, []);

  async function bringIntoView(view: HostInstance) {
    const frameView = scroll.current?.getNativeScrollRef();
    const contentView = scroll.current?.getInnerViewRef();
    if (!frameView || !contentView) return;
    const [item, frame, content] = await Promise.all([
      edgesOf(view),
      edgesOf(frameView),
      edgesOf(contentView),
    ]);

    const keyboardTop = (Keyboard.isVisible() && Keyboard.metrics()?.screenY) || Infinity;
    const pastBottom = item.bottom + MARGIN - Math.min(frame.bottom - covered, keyboardTop);
    const shift = Math.min(item.top - MARGIN - frame.top, Math.max(0, pastBottom));
    if (shift !== 0) scroll.current?.scrollTo({ y: Math.max(0, frame.top - content.top + shift) });
  }

  return (
    <ScrollView ref={scroll} {...props}>
      <BringIntoView value={bringIntoView}>{children}</BringIntoView>
    </ScrollView>
  );
}
