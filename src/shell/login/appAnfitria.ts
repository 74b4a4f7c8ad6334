const MARCAS: readonly [marca: RegExp, nome: string][] = [
  [/Instagram/i, 'Instagram'],
  [/FBAN|FBAV|FB_IAB|FBIOS/i, 'Facebook'],
  [/Line\//i, 'LINE'],
  [/MicroMessenger/i, 'WeChat'],
  [/TikTok|BytedanceWebview|musical_ly/i, 'TikTok'],
  [/LinkedInApp/i, 'LinkedIn'],
  [/Twitter/i, 'X'],
  [/Snapchat/i, 'Snapchat'],
  [/Pinterest/i, 'Pinterest'],
  [/\bGSA\//i, 'app Google'],
];

/** @public The app whose built-in browser shows this page. Google refuses to sign in from those. */
export function appAnfitria(userAgent: string = globalThis.navigator?.userAgent ?? ''): string | null {
  return MARCAS.find(([marca]) => marca.test(userAgent))?.[1] ?? null;
}

/** @public */
export function emNavegadorEmbutido(userAgent?: string): boolean {
  return appAnfitria(userAgent) !== null;
}
