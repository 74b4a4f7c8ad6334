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
  document.addEventListener('focusin', ({ target }) => {
    focusedButton.disconnect();
    if (target instanceof HTMLButtonElement) focusedButton.observe(target, { attributeFilter: ['disabled'] });
  });
  document.addEventListener('focusout', ({ target }) => {
    if (!isDisabledButton(target)) focusedButton.disconnect();
  });
};

/** A button is disabled while it works, which costs it the focus. `aria-disabled` says as much, and does not. */
const focusedButton = new MutationObserver(([change]) => {
  const button = change?.target;
  if (!isDisabledButton(button)) return;
  button.disabled = false;
  button.focus({ preventScroll: true });
});

const isDisabledButton = (target: unknown): target is HTMLButtonElement =>
  target instanceof HTMLButtonElement && target.disabled;

function onKeyDown(event: KeyboardEvent) {
  const { key, target, repeat } = event;
  if (!(target instanceof HTMLElement)) return;
  if (key === 'Tab') requestAnimationFrame(showFocus);

  const controls = PRESSED_BY[key];
  if (controls && target.matches(controls)) {
    event.preventDefault();
    if (!repeat) target.click();
  }
}

function showFocus() {
  const focused = document.activeElement;
  if (!focused) return;
  scrollClear(focused);
  focused.toggleAttribute('data-ring-inside', isRingClipped(focused));
}

/** A browser takes a control to be in sight as soon as any of it is inside the window. */
function scrollClear(control: Element) {
  const scroller = closest(control.parentElement, scrolls);
  if (!scroller) return;
  const foot = COVERED_FOOT - (window.innerHeight - scroller.getBoundingClientRect().bottom);
  scroller.style.scrollPaddingBlock = `${RING_WIDTH}px ${Math.max(RING_WIDTH, foot)}px`;
  control.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  scroller.style.scrollPaddingBlock = '';
}

function isRingClipped(control: Element) {
  const frame = closest(
    control.parentElement,
    ({ overflow }) => overflow !== 'visible',
  )?.getBoundingClientRect();
  if (!frame) return false;
  const { top, right, bottom, left } = control.getBoundingClientRect();
  const room = Math.min(top - frame.top, frame.right - right, frame.bottom - bottom, left - frame.left);
  return Math.ceil(room) < RING_WIDTH;
}

const scrolls = ({ overflowY }: CSSStyleDeclaration) => overflowY === 'auto';

function closest(
  from: HTMLElement | null,
  test: (style: CSSStyleDeclaration) => boolean,
): HTMLElement | null {
  return !from || test(getComputedStyle(from)) ? from : closest(from.parentElement, test);
}
