/*
 * Defines the world's layers as named jobs, each a generator that works in steps and returns a
 * built layer. `montar` runs them in list order and skips names already built, while the neon
 * outline borrows `camadaDeFitas` for its own parts. Small tests on country codes decide what
 * enters a layer; for `mundo50` they split the areas into Portugal, countries with regions and the
 * rest, with no overlap.
 */
import type { Trabalho } from '../aosPoucos';
import { camada, type Fonte, type Lado, linhasDe, propriedadesDe } from '../data/camadas';
import { areasCortadas } from '../data/cortes';
import { faixaNaEsfera, fitasDe, geometriaDasLinhas } from '../geometry/linhas';
import { geometriaDaTerra, geometriaDosConcelhos } from '../geometry/malhas';
import type { Forma } from '../geometry/porAnel';
import type { CamadaFeita, NomeDeCamada, NomeDeFita, NomeDeSolida } from '../gl/cena';
import { R_LINHA, R_TERRA } from '../globo';
import { PORTUGAL } from '../zones/codigosDePais';

interface DefinicaoDeCamada {
  nome: NomeDeCamada;
  fazer(): Trabalho<CamadaFeita>;
}

/** Portugal's and Spain's maps disagree on their frontier by up to this much; a band of land fills the gap. */
const MEIA_FAIXA_KM = 2.7;

/**
 * A side without either code gives '', which the tests below treat as no country.
 */
const paisDe = ({ properties }: Lado) => properties?.a ?? properties?.c ?? '';
const ePortugal = (lado: Lado) => paisDe(lado) === PORTUGAL;
/**
 * Negated, it means that at least one side is Portugal, not that both are.
 */
const foraDePortugal = (a: Lado, b: Lado) => !ePortugal(a) && !ePortugal(b);

/**
 * Filled by the first call of `temRegioes` and kept, so the codes are collected once.
 */
let paisesComRegioes: Set<string | undefined> | undefined;

function temRegioes(lado: Lado): boolean {
  paisesComRegioes ??= new Set(propriedadesDe('regioes').map(({ c }) => c));
  return !ePortugal(lado) && paisesComRegioes.has(paisDe(lado));
}

/** Portugal's own inner borders come from its municipalities instead. */
function arcoDeRegiao(a: Lado, b: Lado): boolean {
  // Arcs with the same area on both sides are outer edges and drop out. The '' test keeps two
  // areas without a code from passing as one country.
  return a !== b && paisDe(a) !== '' && paisDe(a) === paisDe(b) && !ePortugal(a);
}

export function* camadaDeFitas(nome: NomeDeFita, formas: Iterable<Forma>): Trabalho<CamadaFeita> {
  return { tipo: 'fitas', nome, fitas: yield* fitasDe(yield* geometriaDasLinhas(formas, R_LINHA)) };
}

function fitas(nome: NomeDeFita, ...arcos: Parameters<typeof linhasDe>): DefinicaoDeCamada {
  return { nome, fazer: () => camadaDeFitas(nome, linhasDe(...arcos)) };
}

function terra(nome: NomeDeSolida, fonte: Fonte, entra?: (lado: Lado) => boolean): DefinicaoDeCamada {
  return {
    nome,
    // `areasCortadas` is lazy, so each area is decoded only when the geometry asks for it. An
    // undefined `entra` falls back to its default and lets every area in.
    *fazer() {
      return { tipo: 'solida', nome, geo: yield* geometriaDaTerra(areasCortadas(fonte, entra), R_TERRA) };
    },
  };
}

function* faixaDaFronteira(): Trabalho<CamadaFeita> {
  // One side must be Portugal and one Spain, so coasts and Spain's other borders fail.
  const fronteira = linhasDe(
    'regioes',
    (a, b) => !foraDePortugal(a, b) && [a, b].some((lado) => paisDe(lado) === 'ESP'),
  );
  const linhas = yield* geometriaDasLinhas(fronteira, R_TERRA);
  return { tipo: 'solida', nome: 'faixaES', geo: faixaNaEsfera(linhas, MEIA_FAIXA_KM, R_TERRA) };
}

function* coro(): Trabalho<CamadaFeita> {
  return {
    tipo: 'coro',
    nome: 'coro',
    geo: yield* geometriaDosConcelhos(areasCortadas('portugal'), R_TERRA),
  };
}

/** The world from coarse to fine, in the order in which it is built. */
export const CAMADAS: readonly DefinicaoDeCamada[] = [
  terra('terra110', 'mundo110'),
  { nome: 'costa110', fazer: () => camadaDeFitas('costa110', camada('mundo110').features) },

  terra('pt50', 'mundo50', ePortugal),
  terra('terra50a1', 'mundo50', temRegioes),
  terra('terra50fora', 'mundo50', (pais) => !ePortugal(pais) && !temRegioes(pais)),
  fitas('costaPT50', 'mundo50', (a, b) => !foraDePortugal(a, b)),
  fitas('costa50a1', 'mundo50', (a, b) => foraDePortugal(a, b) && (temRegioes(a) || temRegioes(b))),
  fitas('costa50fora', 'mundo50', (a, b) => foraDePortugal(a, b) && !temRegioes(a) && !temRegioes(b)),

  fitas('regioes', 'regioes', arcoDeRegiao),
  fitas('distritos', 'portugal', (a, b) => a !== b, 'distritos'),
  fitas('concelhos', 'portugal', (a, b) => a !== b),
  fitas('ptExterior', 'portugal', (a, b) => a === b),
  { nome: 'faixaES', fazer: faixaDaFronteira },
  { nome: 'coro', fazer: coro },

  terra('terraA1', 'regioes', (regiao) => !ePortugal(regiao)),
  fitas('costaA1', 'regioes', (a, b) => foraDePortugal(a, b) && (a === b || paisDe(a) !== paisDe(b))),
];
