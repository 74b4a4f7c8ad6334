import { createContext, type ReactNode, type RefObject, use, useRef } from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollViewInstance,
} from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

const SCROLL_EVENT_MS = 16;

interface ScrollSignals {
  /** 1 while the page is dragged or coasts, else 0. */
  scrolling: SharedValue<number>;
  scrollY: SharedValue<number>;
  /** The height that shows of the content, and the content's own. */
  janela: SharedValue<number>;
  conteudo: SharedValue<number>;
  rolo: RefObject<ScrollViewInstance | null>;
}

const ScrollContext = createContext<ScrollSignals | null>(null);

/** Holds the page's scroll state in shared values, which animations read without any render. */
export function ScrollPauseProvider({ children }: { children: ReactNode }) {
  const scrolling = useSharedValue(0);
  const scrollY = useSharedValue(0);
  const janela = useSharedValue(0);
  const conteudo = useSharedValue(0);
  const rolo = useRef<ScrollViewInstance>(null);
  return <ScrollContext value={{ scrolling, scrollY, janela, conteudo, rolo }}>{children}</ScrollContext>;
}

/** Empty where no page scrolls. */
export const useScrollSignals = (): Partial<ScrollSignals> => use(ScrollContext) ?? {};

/** The props with which a scroll view feeds the signals. */
export function useScrollPauseHandlers() {
  const { scrolling, scrollY, janela, conteudo, rolo } = useScrollSignals();
  const begin = () => scrolling?.set(1);
  const end = () => scrolling?.set(0);

  return {
    ref: rolo,
    onLayout: (event: LayoutChangeEvent) => janela?.set(event.nativeEvent.layout.height),
    onContentSizeChange: (_largura: number, altura: number) => conteudo?.set(altura),
    onScrollBeginDrag: begin,
    onScrollEndDrag: end,
    onMomentumScrollBegin: begin,
    onMomentumScrollEnd: end,
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) =>
      scrollY?.set(event.nativeEvent.contentOffset.y),
    scrollEventThrottle: SCROLL_EVENT_MS,
  };
}
