/**
 * The ref of a dialog that is no system modal. In a browser it takes the keyboard's focus and gives it back on
 * closing; with `hold`, nothing beneath it can be reached meanwhile.
 */
export function useDialogFocus(_options?: { hold: boolean }): ((view: unknown) => void) | undefined {
  return undefined;
}
