import { type Locale, READY_LOCALES } from '../locales';
import { SERVICE_SLUGS, sanitizeServices, serviceImage } from './catalogue';
import { INFO_DOS_SERVICOS, serviceInfo, trocosDe } from './info';
import { lingua } from './lingua';
import { serviceDesc, serviceLabel, TEXTOS_SERVICOS } from './textos';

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
  async (slug) => {
    expect([serviceLabel(slug, 'en'), serviceDesc(slug, 'en'), await serviceInfo(slug, 'en')]).toEqual([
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

test.each(READY_LOCALES)('the %s texts fit their cards and stress only the two warnings', async (code) => {
  const textos = TEXTOS_SERVICOS[code];
  const { default: info } = await INFO_DOS_SERVICOS[code]();
  for (const tabela of [textos, info]) expect(Object.keys(tabela)).toEqual(SERVICE_SLUGS);

  const tooLong = SERVICE_SLUGS.filter(
    (slug) =>
      textos[slug].desc.length > 55 || info[slug].sobre.length > 240 || info[slug].paraQuem.length > 200,
  );
  expect(tooLong).toEqual([]);

  const stressed = SERVICE_SLUGS.flatMap((slug) =>
    trocosDe(info[slug].paraQuem)
      .filter(({ forte }) => forte)
      .map(() => slug),
  );
  expect(stressed).toEqual(['pos-operatorio', 'craniana']);
});

// Names and one-line descriptions can coincide between languages; whole paragraphs cannot.
test.each(READY_LOCALES.filter((code) => !/^(pt|en)\b/.test(code)))(
  'the %s texts borrow no paragraph from another language',
  async (code) => {
    const paragraphs = async (of: Locale) =>
      Object.values((await INFO_DOS_SERVICOS[of]()).default).flatMap(({ sobre, paraQuem }) => [
        sobre,
        paraQuem,
      ]);
    const others = await Promise.all(READY_LOCALES.filter((other) => other !== code).map(paragraphs));
    const foreign = new Set(others.flat());
    expect((await paragraphs(code)).filter((text) => foreign.has(text))).toEqual([]);
  },
);
