import { SERVICE_SLUGS, sanitizeServices, serviceImage } from './catalogue';
import { LINGUAS, type Lingua, lingua } from './lingua';
import { serviceDesc, serviceInfo, serviceLabel, TEXTOS_SERVICOS, trocosDe } from './textos';

test('a locale falls back to its base language, then to Portuguese', () => {
  const locales = ['pt-BR', 'en-GB', 'zh-Hans', 'PT-BR', 'sv', '', undefined];
  expect(locales.map(lingua)).toEqual(['pt-BR', 'en', 'zh', 'pt', 'pt', 'pt', 'pt']);
  expect(['pt-PT', 'pt-BR', 'en-US'].map((locale) => serviceLabel('desportiva', locale))).toEqual([
    'Desportiva',
    'Esportiva',
    'Sports',
  ]);
});

test.each(['reiki', 'constructor', '__proto__'])(
  'the unknown slug %j falls back in every look-up',
  (slug) => {
    expect([serviceLabel(slug, 'en'), serviceDesc(slug, 'en'), serviceInfo(slug, 'en')]).toEqual([
      slug,
      '',
      null,
    ]);
    expect(serviceImage(slug)).toBe(`/servicos/${slug}.jpg`);
    expect(sanitizeServices(['shiatsu', slug, 'shiatsu', 'facial'])).toEqual(['shiatsu', 'facial']);
  },
);

test('a service without a picture borrows one', () => {
  expect(serviceImage('pos-operatorio')).toBe('/servicos/drenagem.jpg');
});

test.each(LINGUAS)('the %s texts fit their cards and stress only the two warnings', (code) => {
  const textos = TEXTOS_SERVICOS[code];
  expect(Object.keys(textos)).toEqual(SERVICE_SLUGS);

  const tooLong = Object.values(textos).filter(
    ({ desc, sobre, paraQuem }) => desc.length > 55 || sobre.length > 240 || paraQuem.length > 200,
  );
  expect(tooLong).toEqual([]);

  const stressed = SERVICE_SLUGS.flatMap((slug) =>
    trocosDe(textos[slug].paraQuem)
      .filter(({ forte }) => forte)
      .map(() => slug),
  );
  expect(stressed).toEqual(['pos-operatorio', 'craniana']);
});

// Names and one-line descriptions can coincide between languages; whole paragraphs cannot.
test.each(LINGUAS.filter((code) => !/^(pt|en)\b/.test(code)))(
  'the %s texts borrow no paragraph from another language',
  (code) => {
    const paragraphs = (of: Lingua) =>
      Object.values(TEXTOS_SERVICOS[of]).flatMap(({ sobre, paraQuem }) => [sobre, paraQuem]);
    const foreign = new Set(LINGUAS.filter((other) => other !== code).flatMap(paragraphs));
    expect(paragraphs(code).filter((text) => foreign.has(text))).toEqual([]);
  },
);
