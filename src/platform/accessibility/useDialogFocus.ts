import { inertState } from './inertState';

/**
 * The ref of a dialog that is no system modal. In a browser it takes the keyboard's focus and gives it back on
 * closing; with `hold`, nothing beneath it can be reached meanwhile.
 */
export function useDialogFocus(_options?: { hold: boolean }): ((view: unknown) => void) | undefined {
  return undefined;
}

/** The props of what a dialog with `hold` covers. A browser needs none: there the focus cannot get to it. */
export const beneathDialog = (isCovered: boolean): object => inertState(isCovered);
