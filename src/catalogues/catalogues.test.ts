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
import { MARGEM_DA_RECUSA_MS, REVIEW_DELAY_MINUTES } from '@/rules/bookings/windows';
import { LIMITES_DA_ESCRITA } from '@/rules/community/limites';
import { JANELA_DE_EDICAO_MS } from '@/rules/community/salas';
import { JANELA_SENTINELA_MS } from '@/rules/flash/timing';
import {
  CLIENT_CANCEL_FEE_RATE,
  CLIENT_CANCEL_MASSAGISTA_RATE,
  CLIENT_CANCEL_PLATFORM_RATE,
  MASSAGISTA_REFUSE_PENALTY_RATE,
} from '@/rules/money/cancellation';
import { COMMISSION_RATE } from '@/rules/money/commission';
import { PRICE_MIN_EUR } from '@/rules/money/prices';
import { escaloesDaComissao } from '@/rules/pass/comissao';
import { MILESTONES } from '@/rules/pass/milestones';
import { PR_POR_NIVEL, SEMANA_CHEIA_SESSOES } from '@/rules/pass/pontos';
import { HOUR_MS, MINUTE_MS } from '@/rules/time/units';
import { TRAVA_STRIPE_DIAS } from '@/rules/wallet/carteira';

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
};

const percent = (rate: number) => Math.round(rate * 100);
const credits = MILESTONES.flatMap(({ count, creditoF2 }) => (creditoF2 ? [[count, creditoF2]] : []));
const CANCELLING = [CLIENT_CANCEL_PLATFORM_RATE, CLIENT_CANCEL_MASSAGISTA_RATE].map(percent);
const REFUSING = MARGEM_DA_RECUSA_MS / MINUTE_MS;
const WATCHING = JANELA_SENTINELA_MS / HOUR_MS;

/** The figures that a text promises, as the rules have them. */
const FIGURES: Record<string, number[]> = {
  'perfil.cancelamentoCliente': [100 - percent(CLIENT_CANCEL_FEE_RATE), percent(CLIENT_CANCEL_FEE_RATE)],
  'perfil.cancelamentoMassagista': [100],
  'marcacoes.cartao.cancelarTaxa': CANCELLING,
  'marcacoes.cancelar.taxa': [percent(CLIENT_CANCEL_FEE_RATE), ...CANCELLING],
  'massagistaMarcacoes.recusar.pago': [100, percent(MASSAGISTA_REFUSE_PENALTY_RATE), REFUSING],
  'massagistaMarcacoes.erro.tarde': [REFUSING],
  'massagistaMarcNativa.erroTarde': [REFUSING],
  'marcacoes.erro.avaliacao': [REVIEW_DELAY_MINUTES],
  'marcacoes.cartao.avaliarMaisTarde': [REVIEW_DELAY_MINUTES],
  'massagistaMarcacoes.rest.avaliacaoDepois': [REVIEW_DELAY_MINUTES],
  'massagistaMarcNativa.avaliacaoDepois': [REVIEW_DELAY_MINUTES],
  'clienteHome.tornar.p3': [percent(COMMISSION_RATE)],
  'termosNovos.massagista': escaloesDaComissao().flatMap(({ bps, nivel, marcacoes }) => [
    bps / 100,
    nivel,
    marcacoes,
  ]),
  'procura.filters.tarifaHint': [PRICE_MIN_EUR],
  'procura.filters.precoMinPlaceholder': [PRICE_MIN_EUR],
  'pisoJusto.remate': [PRICE_MIN_EUR],
  'home.milestones.massagista.p1': [MILESTONES[0]?.count ?? 0],
  'home.milestones.massagista.p2': credits.flat(),
  'creditos.admin.tipo50': credits[0] ?? [],
  'creditos.admin.tipo150': credits[1] ?? [],
  'home.explainer.trust.payment.steps.2': [TRAVA_STRIPE_DIAS],
  'home.therapist.payoutValue': [TRAVA_STRIPE_DIAS],
  'massagistaPagamento.primeiroPayout': [TRAVA_STRIPE_DIAS],
  'massagistaPagamento.disponibilidade': [TRAVA_STRIPE_DIAS],
  'carteira.ajuda.aCaminho': [TRAVA_STRIPE_DIAS],
  'dinheiro.prazo.standard': [TRAVA_STRIPE_DIAS],
  'dinheiro.prazo.instant': [TRAVA_STRIPE_DIAS],
  'massagistaHome.sentinel.descStale': [WATCHING],
  'massagistaHome.sentinel.descOff': [WATCHING],
  'massagistaRelampago.sentinela.bodyAqui': [WATCHING],
  'passe.regras.nota': [PR_POR_NIVEL],
  'passe.regras.semanaCheia': [SEMANA_CHEIA_SESSOES],
  'comunidade.erros.tituloCurto': [LIMITES_DA_ESCRITA.titulo.min, LIMITES_DA_ESCRITA.titulo.max],
  'comunidade.erros.tardeParaEditar': [JANELA_DE_EDICAO_MS / MINUTE_MS],
};

/** The numbers of a text, whatever groups their thousands. */
const numbersIn = (text: string) =>
  text
    .replace(/(?<=\d)[.,’\s](?=\d{3}\b)/gu, '')
    .match(/\d+/g)
    ?.map(Number) ?? [];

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

  it('promises what the rules do', () => {
    const isFalse = (text: string, key: string) => {
      const numbers = numbersIn(text);
      return !(FIGURES[key] ?? []).every((figure) => numbers.includes(figure));
    };
    expect(faults(texts, isFalse)).toEqual([]);
  });

  it('keeps the names and separators that screens rely on', () => {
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
