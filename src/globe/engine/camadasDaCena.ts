import {
  camada,
  type FiltroDeArcos,
  type Fonte,
  type Lado,
  malhaInterior,
  propriedadesDe,
} from '../data/camadas';
import { faixaNaEsfera, fitasDe, geometriaDasLinhas } from '../geometry/linhas';
import { geometriaDaTerra, geometriaDosConcelhos } from '../geometry/malhas';
import type { Forma } from '../geometry/porAnel';
import type { CamadaFeita, NomeDeCamada, NomeDeFita, NomeDeSolida } from '../gl/cena';
import { R_LINHA, R_TERRA } from '../globo';
import { PORTUGAL } from '../zones/codigosDePais';

export interface DefinicaoDeCamada {
  nome: NomeDeCamada;
  /** From the globe's mount to the build. */
  ms: number;
  /** The data to decode first. */
  fonte?: { camada: Fonte; objeto?: string; comoMalha?: boolean };
  fazer(): CamadaFeita;
}

/** Portugal's and Spain's maps disagree on their frontier by up to this much; a band of land fills the gap. */
const MEIA_FAIXA_KM = 2.7;

const paisDe = ({ properties }: Lado) => properties?.a ?? properties?.c ?? '';
const ePortugal = (lado: Lado) => paisDe(lado) === PORTUGAL;
const foraDePortugal = (a: Lado, b: Lado) => !ePortugal(a) && !ePortugal(b);

let paisesComRegioes: Set<string | undefined> | undefined;

function temRegioes(lado: Lado): boolean {
  paisesComRegioes ??= new Set(propriedadesDe('regioes').map(({ c }) => c));
  return !ePortugal(lado) && paisesComRegioes.has(paisDe(lado));
}

/** Portugal's own inner borders come from its municipalities instead. */
function arcoDeRegiao(a: Lado, b: Lado): boolean {
  return a !== b && paisDe(a) !== '' && paisDe(a) === paisDe(b) && !ePortugal(a);
}

function arcos(fonte: Fonte, nome: string, arco: FiltroDeArcos['arco']): Forma[] {
  return [malhaInterior(fonte, undefined, { nome, arco })];
}

export function camadaDeFitas(nome: NomeDeFita, formas: readonly Forma[]): CamadaFeita {
  return { tipo: 'fitas', nome, fitas: fitasDe(geometriaDasLinhas(formas, R_LINHA)) };
}

function fitas(
  nome: NomeDeFita,
  ms: number,
  formas: () => Forma[],
  fonte?: DefinicaoDeCamada['fonte'],
): DefinicaoDeCamada {
  return { nome, ms, fonte, fazer: () => camadaDeFitas(nome, formas()) };
}

function terra(
  nome: NomeDeSolida,
  ms: number,
  fonte: Fonte,
  entra: (lado: Lado) => boolean,
): DefinicaoDeCamada {
  return {
    nome,
    ms,
    fonte: { camada: fonte },
    fazer: () => ({
      tipo: 'solida',
      nome,
      geo: geometriaDaTerra(camada(fonte).features.filter(entra), R_TERRA),
    }),
  };
}

function faixaDaFronteira(): CamadaFeita {
  const fronteira = arcos(
    'regioes',
    'portugal-espanha',
    (a, b) => !foraDePortugal(a, b) && [a, b].some((lado) => paisDe(lado) === 'ESP'),
  );
  return {
    tipo: 'solida',
    nome: 'faixaES',
    geo: faixaNaEsfera(geometriaDasLinhas(fronteira, R_TERRA), MEIA_FAIXA_KM, R_TERRA),
  };
}

/** The world from coarse to fine, each layer in a task of its own so that the globe keeps turning. */
export const CAMADAS: readonly DefinicaoDeCamada[] = [
  terra('terra110', 0, 'mundo110', () => true),
  fitas('costa110', 60, () => camada('mundo110').features, { camada: 'mundo110' }),

  terra('pt50', 680, 'mundo50', ePortugal),
  terra('terra50a1', 690, 'mundo50', temRegioes),
  terra('terra50fora', 700, 'mundo50', (pais) => !ePortugal(pais) && !temRegioes(pais)),
  fitas('costaPT50', 1080, () => arcos('mundo50', 'portugal', (a, b) => !foraDePortugal(a, b))),
  fitas('costa50a1', 1090, () =>
    arcos('mundo50', 'com-regioes', (a, b) => foraDePortugal(a, b) && (temRegioes(a) || temRegioes(b))),
  ),
  fitas('costa50fora', 1100, () =>
    arcos('mundo50', 'sem-regioes', (a, b) => foraDePortugal(a, b) && !temRegioes(a) && !temRegioes(b)),
  ),

  fitas('regioes', 1700, () => arcos('regioes', 'dono-unico', arcoDeRegiao)),
  fitas('distritos', 2000, () => [malhaInterior('portugal', 'distritos')]),
  fitas('concelhos', 2400, () => [malhaInterior('portugal')], { camada: 'portugal', comoMalha: true }),
  fitas('ptExterior', 2600, () => arcos('portugal', 'exterior', (a, b) => a === b)),
  { nome: 'faixaES', ms: 2700, fazer: faixaDaFronteira },
  {
    nome: 'coro',
    ms: 2900,
    fonte: { camada: 'portugal' },
    fazer: () => ({
      tipo: 'coro',
      nome: 'coro',
      geo: geometriaDosConcelhos(camada('portugal').features, R_TERRA),
    }),
  },

  terra('terraA1', 3300, 'regioes', (regiao) => !ePortugal(regiao)),
  fitas('costaA1', 3400, () =>
    arcos(
      'regioes',
      'costa-e-fronteiras',
      (a, b) => foraDePortugal(a, b) && (a === b || paisDe(a) !== paisDe(b)),
    ),
  ),
];
