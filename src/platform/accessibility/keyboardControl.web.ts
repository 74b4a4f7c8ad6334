import type * as Native from './keyboardControl';

/** react-native-web gives Space to buttons alone, and leaves a link's Enter to an anchor that is not there. */
const PRESSED_BY: Partial<Record<string, string>> = {
  Enter: '[role=link]:not([href])',
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab]',
};

/** The foot of the window, where the bottom bar and a strip above it float over the content. */
const COVERED_FOOT = 220;
const RING_WIDTH = 4;

export const enableKeyboardControl: typeof Native.enableKeyboardControl = () => {
  // Captured, because a pressable keeps Enter from bubbling.
  document.addEventListener('keydown', onKeyDown, true);
};

function onKeyDown(event: KeyboardEvent) {
  const { key, target, repeat } = event;
  if (key === 'Tab') requestAnimationFrame(showFocus);

  const controls = PRESSED_BY[key];
  if (!controls || !(target instanceof HTMLElement) || !target.matches(controls)) return;
  event.preventDefault();
  if (!repeat) target.click();
}

function showFocus() {
  const focused = document.activeElement;
  if (!focused) return;
  scrollClear(focused);
  focused.toggleAttribute('data-ring-inside', isRingClipped(focused));
}

/** A browser takes a control to be in sight as soon as any of it is inside the window. */
function scrollClear(control: Element) {
  const scroller = around(control, ({ overflowY }) => overflowY === 'auto');
  if (!scroller) return;
  const foot = COVERED_FOOT - (window.innerHeight - scroller.getBoundingClientRect().bottom);
  scroller.style.scrollPaddingBlock = `${RING_WIDTH}px ${Math.max(RING_WIDTH, foot)}px`;
  control.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  scroller.style.scrollPaddingBlock = '';
}

function isRingClipped(control: Element) {
  const frame = around(control, ({ overflow }) => overflow !== 'visible')?.getBoundingClientRect();
  if (!frame) return false;
  const { top, right, bottom, left } = control.getBoundingClientRect();
  const room = Math.min(top - frame.top, frame.right - right, frame.bottom - bottom, left - frame.left);
  return Math.ceil(room) < RING_WIDTH;
}

function around(element: Element, test: (style: CSSStyleDeclaration) => boolean): HTMLElement | null {
  const parent = element.parentElement;
  return !parent || test(getComputedStyle(parent)) ? parent : around(parent, test);
}
