import { Children, createContext, isValidElement, type ReactNode, use } from 'react';
import Animated, { type SharedValue, useAnimatedStyle, useReducedMotion } from 'react-native-reanimated';
import { progressoNaJanela } from './geometria';

/** The entrance of the day panel's content; null outside a panel. */
export const Cascata = createContext<SharedValue<number> | null>(null);

/** Later items start together with this one. */
const ULTIMO_DEGRAU = 8;

/** Lets its children enter a day panel one after another. It adds no box, so the parent's gap applies. */
export function CascataDoDia({ children }: { children: ReactNode }) {
  return Children.toArray(children).map((child, posicao) => (
    <ItemDaCascata
      key={isValidElement(child) ? child.key : posicao}
      indice={Math.min(posicao, ULTIMO_DEGRAU)}
    >
      {child}
    </ItemDaCascata>
  ));
}

function ItemDaCascata({ indice, children }: { indice: number; children: ReactNode }) {
  const cascata = use(Cascata);
  const semMovimento = useReducedMotion();

  const subida = useAnimatedStyle(() => {
    const feito = cascata && !semMovimento ? progressoNaJanela(cascata.get(), 0.09 * indice, 0.35) : 1;
    return { opacity: feito, transform: [{ translateY: (1 - feito) * 12 }] };
  });

  return <Animated.View style={subida}>{children}</Animated.View>;
}
