import { alpha3ToAlpha2 } from 'i18n-iso-countries';
import { type Area, camadaDe, paisDe } from '@/globe/zones/areas';
import { bcp47, READY_LOCALES } from '@/rules/locales';
import { plain } from './plain';

/** What people also call a country, in the app's languages. */
const COLLOQUIAL: Record<string, string[]> = {
  CZE: ['República Checa', 'Czech Republic'],
  GBR: [
    ...['Inglaterra', 'England', 'Angleterre', 'Inghilterra', 'Anglia', 'Engeland', 'Англия', 'إنجلترا'],
    ...['Grã-Bretanha', 'Great Britain', 'Escócia', 'Scotland'],
  ],
  NLD: ['Holanda', 'Holland', 'Hollande', 'Olanda', 'Голландия'],
  TUR: ['Turkey'],
  USA: ['Estados Unidos da América', 'United States of America'],
};

function nameCountries(): Map<string, Area | null> {
  const tongues = READY_LOCALES.flatMap((locale) =>
    (['long', 'short'] as const).map(
      (style) => new Intl.DisplayNames(bcp47(locale), { type: 'region', style, fallback: 'none' }),
    ),
  );
  const named = new Map<string, Area | null>();
  for (const area of camadaDe('paises')) {
    const { a = '', n = '' } = area.props;
    const alpha2 = alpha3ToAlpha2(a);
    const names = [n, ...(COLLOQUIAL[a] ?? []), ...tongues.map((tongue) => alpha2 && tongue.of(alpha2))];
    for (const name of names) if (name) named.set(plain(name), paisDe(area));
  }
  return named;
}

let named: Map<string, Area | null> | undefined;

/** The country that a name stands for in any of the app's languages. "U.S.A." is three words. */
export function countryNamed(text: string): Area | undefined {
  named ??= nameCountries();
  const name = plain(text);
  return named.get(/^\p{L}( \p{L})+$/u.test(name) ? name.replaceAll(' ', '') : name) ?? undefined;
}
