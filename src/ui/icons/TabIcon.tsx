import { type ReactNode, useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

const GLYPHS = {
  home: <Path d="M3 10.5 12 3l9 7.5M5 9.5V21h14V9.5M10 21v-6h4v6" />,
  search: (
    <>
      <Circle cx={11} cy={11} r={7} />
      <Path d="m20 20-3.2-3.2" />
    </>
  ),
  calendar: (
    <>
      <Rect x={3.5} y={5} width={17} height={16} rx={2.5} />
      <Path d="M3.5 9.5h17M8 3v3.5M16 3v3.5" />
    </>
  ),
  chat: <Path d="M7.5 18 4 21V6a2 2 0 0 1 2-2h12a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H8Z" />,
  store: (
    <>
      <Path d="M4 9.5 5.5 4h13L20 9.5M5.5 12v9h13v-9M9.5 21v-5.5h5V21" />
      <Path d="M4 9.5a2.65 2.65 0 0 0 5.3 0 2.7 2.7 0 0 0 5.4 0 2.65 2.65 0 0 0 5.3 0" />
    </>
  ),
  inbox: (
    <>
      <Path d="M6.2 4.5h11.6l2.7 8.6V18a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2v-4.9Z" />
      <Path d="M3.5 13.1h4.3L9 15.3h6l1.2-2.2h4.3" />
    </>
  ),
  panel: (
    <>
      <Rect x={3.5} y={3.5} width={7.5} height={7.5} rx={2} />
      <Rect x={13} y={3.5} width={7.5} height={7.5} rx={2} />
      <Rect x={3.5} y={13} width={7.5} height={7.5} rx={2} />
      <Rect x={13} y={13} width={7.5} height={7.5} rx={2} />
    </>
  ),
  medal: (
    <>
      <Path d="M8 3h8l-2.2 5.2M8 3l2.2 5.2" />
      <Circle cx={12} cy={15} r={6} />
      <Path d="m12 12.2.9 1.8 2 .3-1.45 1.4.35 2-1.8-.95-1.8.95.35-2L9.1 14.3l2-.3Z" />
    </>
  ),
  more: (
    <G fill="currentColor" stroke="none">
      <Circle cx={5} cy={12} r={2.2} />
      <Circle cx={12} cy={12} r={2.2} />
      <Circle cx={19} cy={12} r={2.2} />
    </G>
  ),
} satisfies Record<string, ReactNode>;

export type TabIconName = keyof typeof GLYPHS;

type Props = { name: TabIconName; color: string; focused?: boolean };

/** The bottom bar's own glyphs. A focused one is bolder and hops up a little. */
export function TabIcon({ name, color, focused = false }: Props) {
  const focus = useSharedValue(focused ? 1 : 0);

  useEffect(() => {
    focus.set(
      focused ? withSpring(1, { damping: 12, stiffness: 220, mass: 0.6 }) : withTiming(0, { duration: 160 }),
    );
  }, [focused, focus]);

  const hop = useAnimatedStyle(() => ({
    transform: [{ translateY: -3 * focus.get() }, { scale: 1 + 0.12 * focus.get() }],
  }));

  return (
    <Animated.View aria-hidden style={hop}>
      <Svg
        width={24}
        height={24}
        viewBox="0 0 24 24"
        color={color}
        fill="none"
        stroke={color}
        strokeWidth={focused ? 2.2 : 1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {GLYPHS[name]}
      </Svg>
    </Animated.View>
  );
}
