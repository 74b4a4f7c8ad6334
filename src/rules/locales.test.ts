import { bcp47, matchLocale } from './locales';

test.each([
  [['pt-PT'], 'pt'],
  [['PT-br'], 'pt-BR'],
  [['en-GB'], 'en'],
  [['en-US'], 'en-US'],
  [['zh-Hant-TW'], 'zh'],
  [['nb-NO'], 'no'],
  [['nn-NO'], 'no'],
  [['fr-CA', 'en-US'], 'fr'],
  [['fi-FI', '', 'de-AT'], 'de'],
  [['fi-FI', 'sv-SE'], 'pt'],
  [[], 'pt'],
])('a device set to %j speaks %s', (tags, locale) => {
  expect(matchLocale(tags.map((languageTag) => ({ languageTag })))).toBe(locale);
});

test('formats are European unless the locale names a region, and no locale is Portuguese', () => {
  expect(['pt', 'pt-BR', 'en', '', undefined].map(bcp47)).toEqual([
    'pt-PT',
    'pt-BR',
    'en-GB',
    'pt-PT',
    'pt-PT',
  ]);
});
