import {
  type ComponentRef,
  createContext,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { type NativeScrollEvent, Pressable, ScrollView, View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { leftmostOffset } from '@/platform/display/direction';
import { pointsWithMouse } from '@/platform/display/pointer';
import { clamp } from '@/rules/clamp';
import { Chevron } from '../icons/Chevron';
import { cn } from '../theme/classes';

type Box = ComponentRef<typeof View>;

const ShowChip = createContext<((chip: Box | null) => void) | undefined>(undefined);

/** The `ref` of a chip. A rail around it brings it into view while it is chosen. */
export function useChipRef(chosen: boolean | undefined) {
  const show = use(ShowChip);
  return chosen ? show : undefined;
}

interface ChipRailProps {
  children: ReactNode;
  /** The parent's side padding, which the rail runs across. A card's by default. */
  gutter?: number;
  className?: string;
}

/** How far from each end the arrows reach. A finger needs none: the chip that is cut off says that there is more. */
const ARROW_ROOM = pointsWithMouse ? 36 : 0;

/** One line of chips that scrolls sideways, for a mouse with an arrow at each end that has more behind it. */
export function ChipRail({ children, gutter = 16, className }: ChipRailProps) {
  const { isRtl } = useLocaleControl();
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const row = useRef<Box>(null);
  const [chosen, setChosen] = useState<Box | null>(null);
  const [width, setWidth] = useState(0);
  const [rowWidth, setRowWidth] = useState(0);
  const [travelled, setTravelled] = useState(0);

  const range = width > 0 ? Math.max(0, rowWidth - width) : 0;
  const leftmost = leftmostOffset(range, isRtl);
  /** Turns a distance from the left into one from the reading start, and back. */
  const mirrored = (distance: number) => (isRtl ? range - distance : distance);

  const show = useEffectEvent((left: number, chipWidth: number) => {
    const leftInView = left - mirrored(travelled);
    if (leftInView >= ARROW_ROOM && leftInView + chipWidth <= width - ARROW_ROOM) return;
    const centred = clamp(left + (chipWidth - width) / 2, 0, range);
    scroll.current?.scrollTo({ x: leftmost + centred, animated: false });
  });
  useEffect(() => {
    if (row.current && range > 0)
      chosen?.measureLayout(row.current, (x, _y, chipWidth) => show(x, chipWidth));
  }, [chosen, range]);

  /** Chips get their refs before the row does: of those chosen at the start the first counts, then the one tapped. */
  const choose = (chip: Box | null) => setChosen(row.current ? chip : (first) => first ?? chip);

  const onScroll = ({ contentOffset }: NativeScrollEvent) =>
    setTravelled(mirrored(contentOffset.x - leftmost));
  const move = (by: number) => scroll.current?.scrollTo({ x: leftmost + mirrored(travelled + by) });

  return (
    <View className="justify-center" style={{ marginHorizontal: -gutter }}>
      <ScrollView
        ref={scroll}
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={(event) => onScroll(event.nativeEvent)}
        onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
        onContentSizeChange={setRowWidth}
      >
        <View
          ref={row}
          collapsable={false}
          className={cn('flex-row items-center gap-2', className)}
          style={{ paddingHorizontal: gutter }}
        >
          <ShowChip value={choose}>{children}</ShowChip>
        </View>
      </ScrollView>
      {pointsWithMouse && travelled > gutter && <More back onPress={() => move(-width / 2)} />}
      {pointsWithMouse && range - travelled > gutter && <More onPress={() => move(width / 2)} />}
    </View>
  );
}

/** For the mouse: a screen reader and the keyboard go from chip to chip. */
function More({ back = false, onPress }: { back?: boolean; onPress: () => void }) {
  return (
    <Pressable
      aria-hidden
      tabIndex={-1}
      hitSlop={8}
      onPress={onPress}
      className={cn(
        'absolute size-7 items-center justify-center rounded-full border border-line-strong bg-surface shadow-sm',
        back ? 'start-1' : 'end-1',
      )}
    >
      <Chevron back={back} size={14} />
    </Pressable>
  );
}
