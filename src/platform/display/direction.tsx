import { reloadAppAsync } from 'expo';
import type { ReactNode } from 'react';
import { I18nManager } from 'react-native';

/** How the screen is laid out now. On a phone that lags behind the wanted direction until the app reloads. */
export function isLaidOutRtl(_wantedRtl: boolean): boolean {
  return I18nManager.isRTL;
}

/**
 * Keeps the direction for later starts, also when it fits already: until told, the system follows the phone's
 * language, which may change. Gives whether it takes a reload to show.
 */
export function keepLayoutDirection(rtl: boolean): boolean {
  I18nManager.allowRTL(rtl);
  I18nManager.forceRTL(rtl);
  return I18nManager.isRTL !== rtl;
}

export const applyLayoutDirection = () => reloadAppAsync('Layout direction changed');

/** Carries the language and direction of a web page. A phone takes both from the system. */
export function DirectionRoot({ children }: { rtl: boolean; lang: string; children: ReactNode }): ReactNode {
  return children;
}

/** The offset of a sideways scroll view at its left end, given how far it can scroll. */
export const leftmostOffset = (_range: number, _isRtl: boolean) => 0;
