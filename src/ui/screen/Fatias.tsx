import { isValidElement, type ReactNode, useState } from 'react';
import Animated from 'react-native-reanimated';
import { atrasoDoFilho, ENTRADA_DURACAO } from '@/core/navigation/transicoes';
import { Reveal } from '../motion/Reveal';
import { useEntrance } from '../motion/useEntrance';
import { flattenChildren } from './flattenChildren';

export const COLUMN_GAP = 20;

const EMPTY_HEIGHT = 0.5;

/** The children of a scrolling screen. Each position enters once; what replaces a child there just appears. */
export function Fatias({ children, semEntrada }: { children: ReactNode; semEntrada: boolean }) {
  const slices = flattenChildren(children);
  const keys = slices.map(({ key }) => key);
  const [column, setColumn] = useState({ keys, positionsShown: 0 });
  if (keys.join() !== column.keys.join()) setColumn({ keys, positionsShown: column.keys.length });

  return slices.map(({ key, node }, index) => {
    const entersByItself = isValidElement(node) && node.type === Reveal;
    return (
      <Fatia
        key={key}
        index={index}
        enters={!semEntrada && !entersByItself && index >= column.positionsShown}
      >
        {node}
      </Fatia>
    );
  });
}

function Fatia({ children, index, enters }: { children: ReactNode; index: number; enters: boolean }) {
  const entrance = useEntrance({
    rise: 10,
    duration: ENTRADA_DURACAO,
    delay: atrasoDoFilho(index),
    skip: !enters,
  });
  const [collapsed, setCollapsed] = useState(false);

  return (
    <Animated.View
      // A child that draws nothing gives back the gap it was granted.
      style={[entrance, collapsed && { marginTop: -COLUMN_GAP }]}
      onLayout={(event) => setCollapsed(event.nativeEvent.layout.height < EMPTY_HEIGHT)}
    >
      {children}
    </Animated.View>
  );
}
