import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  isArgumentElement,
  isLiteralElement,
  isPluralElement,
  isPoundElement,
  isTagElement,
  type MessageFormatElement,
  parse,
} from '@formatjs/icu-messageformat-parser';

type Tree = { [segment: string]: string | string[] | Tree };

/** Every text by its dotted path; the items of a list get their index, so lengths are compared with the keys. */
function flatten(tree: Tree | string[], prefix = ''): [string, string][] {
  return Object.entries(tree).flatMap(([segment, value]): [string, string][] =>
    typeof value === 'string' ? [[prefix + segment, value]] : flatten(value, `${prefix}${segment}.`),
  );
}

function read(locale: string): Map<string, string> {
  return new Map(flatten(JSON.parse(readFileSync(join(__dirname, `${locale}.json`), 'utf8'))));
}

function elementsOf(message: string): MessageFormatElement[] {
  const walk = (element: MessageFormatElement): MessageFormatElement[] => {
    if (isTagElement(element)) return [element, ...element.children.flatMap(walk)];
    if (!isPluralElement(element)) return [element];
    return [element, ...Object.values(element.options).flatMap(({ value }) => value.flatMap(walk))];
  };
  return parse(message).flatMap(walk);
}

/** What a caller has to supply: each value once, by kind, and each tag as often as it occurs. */
function signatureOf(message: string): string {
  const values = new Set<string>();
  const tags: string[] = [];
  for (const element of elementsOf(message)) {
    if (isLiteralElement(element) || isPoundElement(element)) continue;
    if (isTagElement(element)) tags.push(`<${element.value}>`);
    else if (isArgumentElement(element)) values.add(`{${element.value}}`);
    else values.add(`{${element.value}, ${isPluralElement(element) ? 'plural' : 'unsupported'}}`);
  }
  return [...values, ...tags].sort().join(' ');
}

const branchesOf = (message: string) =>
  elementsOf(message)
    .filter(isPluralElement)
    .map(({ options }) => Object.keys(options));

const wordsOf = (message: string) =>
  elementsOf(message)
    .filter(isLiteralElement)
    .flatMap(({ value }) => value.split(/\s+/))
    .filter((word) => /\p{L}{2}/u.test(word));

const anyWord = (words: string) =>
  new RegExp(`(?<![\\p{L}{])(${words.replaceAll(' ', '|')})(?!\\p{L})`, 'iu');

const pt = read('pt');
const en = read('en');
const locales = readdirSync(__dirname)
  .filter((file) => file.endsWith('.json'))
  .map((file) => file.replace('.json', ''));

/** The faulty entries as "key: text", so that a failure shows what to mend. */
function faults(texts: Map<string, string>, isFaulty: (text: string, key: string) => boolean): string[] {
  return [...texts].filter(([key, text]) => isFaulty(text, key)).map(([key, text]) => `${key}: ${text}`);
}

const PLURAL_CATEGORIES: Record<string, string[]> = {
  pl: ['one', 'few', 'many', 'other'],
  ru: ['one', 'few', 'many', 'other'],
  ar: ['zero', 'one', 'two', 'few', 'many', 'other'],
};

/** Counts that are worded differently, not merely inflected. */
const OWN_WORDING = {
  'massagistaRelampago.criadoHa': '=0',
  'comunidade.sondagem.votos': '=0',
  'checkinDiario.folgas': '=0',
  'passe.lembretes.lembrados': '=0',
  'globoProcura.estreia': '=1',
};

const NEEDED_IN_TEXT: Record<string, string[]> = {
  // Replaced by the build's host.
  'acessibilidade.ambito': ['quorela.example'],
  'acessibilidade.ambitoDuas': ['quorela.example'],
  'creditos.partilhaTexto': ['quorela.example'],
  // Drawn as a link.
  'acessibilidade.limitacoes.0': ['Didit'],
  'auth.role.confirm.kyc': ['Didit'],
  'featureIllos.identity.cap': ['Didit'],
  'massagistaHome.kyc.privacidade': ['Didit'],
  // Promises about money.
  'perfil.cancelamentoCliente': ['94', '6'],
  'perfil.cancelamentoMassagista': ['100'],
  'marcacoes.cancelar.taxa': ['6', '5', '1'],
  'procura.filters.tarifaHint': ['50'],
  'montra.identidade.taxa': ['8'],
  'home.milestones.massagista.p2': ['30', '50', '70', '150'],
  'home.therapist.payoutValue': ['7', '2', '4'],
};

describe.each(locales)('%s', (locale) => {
  const texts = read(locale);

  it('has the keys and list lengths of pt, each with a text', () => {
    expect([...texts.keys()].sort()).toEqual([...pt.keys()].sort());
    expect(faults(texts, (text, key) => text.trim() === '' || text === key)).toEqual([]);
  });

  it('asks for the values and tags that pt asks for', () => {
    const differs = (text: string, key: string) => {
      try {
        return signatureOf(text) !== signatureOf(pt.get(key) ?? '');
      } catch {
        return true;
      }
    };
    expect(faults(texts, differs)).toEqual([]);
  });

  it('gives every plural the categories of its language', () => {
    const categories = PLURAL_CATEGORIES[locale] ?? ['one', 'other'];
    // Where "one" also takes 21, as in Russian, "=1" cannot stand in for it.
    const oneRecurs = new Intl.PluralRules(locale).select(21) === 'one';
    const isComplete = (branches: string[]) =>
      branches.every((branch) => branch.startsWith('=') || categories.includes(branch)) &&
      categories.every(
        (category) =>
          branches.includes(category) || (category === 'one' && !oneRecurs && branches.includes('=1')),
      );
    expect(faults(texts, (text) => !branchesOf(text).every(isComplete))).toEqual([]);

    const lost = Object.entries(OWN_WORDING).filter(([key, branch]) => !texts.get(key)?.includes(branch));
    expect(lost).toEqual([]);
  });

  it('keeps the names, figures and separators that screens rely on', () => {
    expect(
      faults(texts, (text, key) => !(NEEDED_IN_TEXT[key] ?? []).every((part) => text.includes(part))),
    ).toEqual([]);
    for (const key of ['globoFolha.dias', 'globoFolha.diasLongos', 'globoFolha.diasCurtos']) {
      expect(texts.get(key)?.split(',')).toHaveLength(7);
    }
  });
});

it('words pt-BR for Brazil and spells en-US for the United States', () => {
  const european = anyWord(
    'tu teu tua teus tuas contigo tens podes telemóvel ecrã morada marcação marcações equipa',
  );
  expect(faults(read('pt-BR'), (text) => european.test(text))).toEqual([]);

  const british =
    /colour|behaviour|favour|licence|practis|cancell(ed|ing)|centre|(recogn|minim|special|anonym)is[ea]/i;
  expect(faults(read('en-US'), (text) => british.test(text))).toEqual([]);
});

const SCRIPTS: Record<string, RegExp> = {
  ru: /\p{Script=Cyrillic}/u,
  zh: /\p{Script=Han}/u,
  ja: /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
  ar: /\p{Script=Arabic}/u,
};

// Words that none of the other languages shares.
const PORTUGUESE = anyWord('não uma teu teus tens podes ainda depois sessão marcação massagem');
const ENGLISH = anyWord('the you your yet with couldn’t therapist');

for (const locale of locales.filter((code) => !/^(pt|en)\b/.test(code))) {
  describe(`${locale} as a translation`, () => {
    const texts = read(locale);
    const isCopied = (text: string, key: string) => text === pt.get(key) || text === en.get(key);

    it('leaves no sentence in Portuguese or English', () => {
      const script = SCRIPTS[locale];
      const isLeft = (text: string, key: string) => {
        const words = wordsOf(text);
        if (PORTUGUESE.test(words.join(' ')) || ENGLISH.test(words.join(' '))) return true;
        if (script) return words.length >= 3 && !script.test(text);
        // Short labels do coincide, above all in Spanish.
        return new Set(words).size >= 6 && isCopied(text, key);
      };
      expect(faults(texts, isLeft)).toEqual([]);
      expect(faults(texts, isCopied).length / texts.size).toBeLessThan(0.2);
    });

    it('has no ASCII apostrophe, which ICU reads as a quote, and no direction controls', () => {
      expect(faults(texts, (text) => /['\p{Bidi_Control}]/u.test(text))).toEqual([]);
    });
  });
}
