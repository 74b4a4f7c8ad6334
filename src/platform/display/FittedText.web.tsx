import { type ComponentProps, useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';

const SMALLEST_SCALE = 0.4;
const STEP = 0.02;

const widthOf = (element: Element) => element.getBoundingClientRect().width;

/** Shrinks the letters until they fit. The box keeps the room that it asked for, so nothing around it moves. */
function fit(letters: HTMLElement, box: HTMLElement) {
  letters.style.fontSize = '';
  box.style.inlineSize = '';
  const excess = widthOf(letters) / widthOf(box);
  if (!(excess > 1)) return;

  box.style.inlineSize = `${Number.parseFloat(getComputedStyle(box).width) * excess}px`;
  // Letters do not narrow quite in proportion to their size.
  for (let scale = 1 / excess; widthOf(letters) > widthOf(box); scale -= STEP) {
    letters.style.fontSize = `${Math.max(scale, SMALLEST_SCALE)}em`;
    if (scale <= SMALLEST_SCALE) break;
  }
}

/** Browsers have no `adjustsFontSizeToFit`. */
export function FittedText({ children, ...rest }: ComponentProps<typeof Text>) {
  const ref = useRef<HTMLSpanElement>(null);

  // After every render, since the text or its style may have changed.
  useLayoutEffect(() => {
    const letters = ref.current;
    const box = letters?.parentElement;
    if (!letters || !box) return;
    const refit = () => fit(letters, box);
    refit();
    const observer = new ResizeObserver(refit);
    observer.observe(box);
    return () => observer.disconnect();
  });

  return (
    <Text {...rest}>
      <span ref={ref} style={{ overflowWrap: 'normal' }}>
        {children}
      </span>
    </Text>
  );
}
