import { contagem, percentagem } from './contagem';

export const PR_POR_NIVEL = 1000;
export const SEMANA_CHEIA_SESSOES = 3;

/** Reputation points per counted action, in the order in which screens list the rules. */
export const PR = {
  sessao: 100,
  retorno: 50,
  primeiraSessao: 150,
  avaliacao: 25,
  checkinSeguranca: 25,
  checkinDiario: 10,
  semanaCheia: 100,
  perfilCompleto: 250,
  bonusFundador: 6000,
} as const;

export type ChaveDePontos = keyof typeof PR;

export type ContagensDoPasse = {
  sessoes: number;
  retornos: number;
  avaliacoes: number;
  checkinsSeguranca: number;
  checkinsDiarios: number;
  semanasCheias: number;
  perfilCompleto: boolean;
  fundador: boolean;
};

export const CONTAGENS_VAZIAS: ContagensDoPasse = {
  sessoes: 0,
  retornos: 0,
  avaliacoes: 0,
  checkinsSeguranca: 0,
  checkinsDiarios: 0,
  semanasCheias: 0,
  perfilCompleto: false,
  fundador: false,
};

export type LinhaDePontos = { chave: ChaveDePontos; quantidade: number; pr: number };

export function linhasDePontos(contagens: ContagensDoPasse): LinhaDePontos[] {
  const sessoes = contagem(contagens.sessoes);
  const quantidades: [ChaveDePontos, number][] = [
    ['sessao', sessoes],
    ['primeiraSessao', sessoes > 0 ? 1 : 0],
    ['retorno', Math.min(contagem(contagens.retornos), sessoes)],
    ['avaliacao', contagem(contagens.avaliacoes)],
    ['checkinSeguranca', contagem(contagens.checkinsSeguranca)],
    ['checkinDiario', contagem(contagens.checkinsDiarios)],
    ['semanaCheia', contagem(contagens.semanasCheias)],
    ['perfilCompleto', contagens.perfilCompleto ? 1 : 0],
    ['bonusFundador', contagens.fundador ? 1 : 0],
  ];
  return quantidades
    .filter(([, quantidade]) => quantidade > 0)
    .map(([chave, quantidade]) => ({ chave, quantidade, pr: quantidade * PR[chave] }));
}

export function pontos(contagens: ContagensDoPasse): number {
  return linhasDePontos(contagens).reduce((total, linha) => total + linha.pr, 0);
}

export function nivel(total: number): number {
  return Math.floor(contagem(total) / PR_POR_NIVEL);
}

export type ProgressoDoPasse = {
  total: number;
  nivel: number;
  /** Points inside the current level. */
  dentro: number;
  meta: number;
  faltam: number;
  pct: number;
};

export function progresso(total: number): ProgressoDoPasse {
  const dentro = contagem(total) % PR_POR_NIVEL;
  return {
    total: contagem(total),
    nivel: nivel(total),
    dentro,
    meta: PR_POR_NIVEL,
    faltam: PR_POR_NIVEL - dentro,
    pct: percentagem(dentro, PR_POR_NIVEL),
  };
}
