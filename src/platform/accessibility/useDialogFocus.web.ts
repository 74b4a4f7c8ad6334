import { useLayoutEffect, useState } from 'react';
import { showFocus } from './showFocus';
import type * as Native from './useDialogFocus';

export const beneathDialog: typeof Native.beneathDialog = () => ({});

export const useDialogFocus: typeof Native.useDialogFocus = (options) => {
  const [dialog, setDialog] = useState<unknown>(null);
  const hold = options?.hold ?? false;
  useLayoutEffect(
    () => (dialog instanceof HTMLElement ? takeFocus(dialog, hold) : undefined),
    [dialog, hold],
  );
  return setDialog;
};

function takeFocus(dialog: HTMLElement, hold: boolean) {
  const opener = document.activeElement;

  // What comes later in the page lies above the dialog, and may have the focus: an alert, another dialog.
  function bringBack({ target, relatedTarget }: FocusEvent) {
    if (!(dialog.compareDocumentPosition(target as Node) & Node.DOCUMENT_POSITION_PRECEDING)) return;
    const stops = [...dialog.querySelectorAll<HTMLElement>('[tabindex="0"]')];
    const leftBackwards = dialog.contains(relatedTarget as Node | null);
    (stops.at(leftBackwards ? -1 : 0) ?? dialog).focus();
  }

  dialog.tabIndex = -1;
  dialog.focus({ preventScroll: true });
  if (dialog.ariaModal) showFocus();
  if (hold) document.addEventListener('focusin', bringBack);

  return () => {
    document.removeEventListener('focusin', bringBack);
    // The opener may be inert until React has finished this commit.
    queueMicrotask(() => {
      const lost = document.activeElement === document.body;
      if (!lost || !(opener instanceof HTMLElement)) return;
      opener.focus({ preventScroll: true });
      if (opener.matches(':focus-visible')) requestAnimationFrame(showFocus);
    });
  };
}
