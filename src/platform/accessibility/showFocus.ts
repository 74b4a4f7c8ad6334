/** The foot of the window, where the bottom bar and a strip above it float over the content. */
const COVERED_FOOT = 220;
const RING_WIDTH = 4;

/** In a browser, scrolls to what has the focus, clear of what floats over the screen. */
export function showFocus() {
  const focused = document.activeElement;
  if (!focused) return;
  // A dialog may still be growing into its place.
  const dialog = focused.closest<HTMLElement>('[role=dialog]');
  const growth = dialog?.style.transform ?? '';
  dialog?.style.removeProperty('transform');
  scrollClear(focused);
  focused.toggleAttribute('data-ring-inside', isRingClipped(focused));
  dialog?.style.setProperty('transform', growth);
}

/** A browser takes a control to be in sight as soon as any of it is inside the window. */
function scrollClear(control: Element, within = control.parentElement) {
  const scroller = closest(within, scrolls);
  if (!scroller) return;
  const { height, bottom } = scroller.getBoundingClientRect();
  const covered = COVERED_FOOT - (window.innerHeight - bottom);
  const spare = height - control.getBoundingClientRect().height - RING_WIDTH;
  scroller.style.scrollPaddingBlock = `${RING_WIDTH}px ${Math.max(RING_WIDTH, Math.min(covered, spare))}px`;
  control.scrollIntoView({ block: spare < RING_WIDTH ? 'start' : 'nearest', inline: 'nearest' });
  scroller.style.scrollPaddingBlock = '';
  scrollClear(control, scroller.parentElement);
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
