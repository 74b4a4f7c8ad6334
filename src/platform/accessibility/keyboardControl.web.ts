import type * as Native from './keyboardControl';
import { showFocus } from './showFocus';

/** react-native-web gives Space to buttons alone, and leaves a link's Enter to an anchor that is not there. */
const PRESSED_BY: Partial<Record<string, string>> = {
  Enter: '[role=link]:not([href])',
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab]',
};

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
