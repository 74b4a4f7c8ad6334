import { contagem, deUmAte } from './contagem';
import type { EstadoDoMarco, MarcoDaEstrada, Premio, Resgatados } from './premios';

export const VALE_CENTIMOS = 3000;
export const VALE_A_CADA_NIVEIS = 10;
export const PRIMEIRO_VALE_NIVEL = 10;
export const COMISSAO_PLATINA_BPS = 400;
export const COMISSAO_DIAMANTE_BPS = 300;

const VALE: Premio = { tipo: 'vale', centimos: VALE_CENTIMOS };
const SESSAO_ZERO: Premio = { tipo: 'sessaoZero' };

/** The therapist's stops that carry rewards. The road pictures the first reward of each. */
export const ESTRADA: readonly MarcoDaEstrada[] = [
  {
    nivel: 1,
    premios: [
      { tipo: 'ferramenta', id: 'csv' },
      { tipo: 'moldura', id: 'bronze' },
    ],
  },
  { nivel: 2, premios: [{ tipo: 'ferramenta', id: 'despesas' }] },
  { nivel: 3, premios: [{ tipo: 'pele', id: 'teal' }] },
  { nivel: 4, premios: [{ tipo: 'ferramenta', id: 'resumo' }] },
  { nivel: 5, premios: [{ tipo: 'moldura', id: 'prata' }] },
  { nivel: 6, premios: [{ tipo: 'ferramenta', id: 'recibo' }] },
  { nivel: 7, premios: [{ tipo: 'pele', id: 'salva' }] },
  { nivel: 8, premios: [{ tipo: 'moldura', id: 'aurora' }] },
  { nivel: 9, premios: [{ tipo: 'pele', id: 'dourada' }] },
  { nivel: PRIMEIRO_VALE_NIVEL, premios: [{ tipo: 'moldura', id: 'ouro' }, VALE] },
  { nivel: 11, premios: [{ tipo: 'perfil', id: 'lembretes' }] },
  { nivel: 12, premios: [{ tipo: 'perfil', id: 'chegadas' }] },
  { nivel: 15, premios: [SESSAO_ZERO] },
  { nivel: 17, premios: [{ tipo: 'perfil', id: 'galeria' }] },
  {
    nivel: 20,
    premios: [{ tipo: 'comissao', bps: COMISSAO_PLATINA_BPS }, { tipo: 'moldura', id: 'platina' }, VALE],
  },
  { nivel: 22, premios: [{ tipo: 'pele', id: 'platinada' }] },
  { nivel: 25, premios: [SESSAO_ZERO] },
  { nivel: 28, premios: [{ tipo: 'pele', id: 'diamantina' }] },
  {
    nivel: 30,
    premios: [{ tipo: 'comissao', bps: COMISSAO_DIAMANTE_BPS }, { tipo: 'moldura', id: 'diamante' }, VALE],
  },
];

export const ULTIMO_NIVEL_DESENHADO = Math.max(...ESTRADA.map((marco) => marco.nivel));

/** Beyond the drawn road, vouchers and commission-free sessions take turns every five levels. */
export function premiosDoNivel(nivel: number): readonly Premio[] {
  const n = contagem(nivel);
  if (n <= ULTIMO_NIVEL_DESENHADO) return ESTRADA.find((marco) => marco.nivel === n)?.premios ?? [];
  const resto = n % VALE_A_CADA_NIVEIS;
  if (resto === 0) return [VALE];
  return resto === VALE_A_CADA_NIVEIS / 2 ? [SESSAO_ZERO] : [];
}

/** Every stop from level 1 to `ate`. */
export function marcos(ate: number): MarcoDaEstrada[] {
  return deUmAte(Math.max(contagem(ate), 1)).map((nivel) => ({ nivel, premios: premiosDoNivel(nivel) }));
}

export function estadoDoMarco(nivel: number, nivelAtual: number, resgatados: Resgatados): EstadoDoMarco {
  const n = contagem(nivel);
  if (n > contagem(nivelAtual)) return 'trancado';
  return premiosDoNivel(n).length === 0 || resgatados.has(n) ? 'aberto' : 'porAbrir';
}

export function podeAbrir(nivel: number, nivelAtual: number, resgatados: Resgatados): boolean {
  return estadoDoMarco(nivel, nivelAtual, resgatados) === 'porAbrir';
}

/** The reached levels whose rewards wait, ascending. */
export function porAbrir(nivelAtual: number, resgatados: Resgatados): number[] {
  return deUmAte(nivelAtual).filter((nivel) => podeAbrir(nivel, nivelAtual, resgatados));
}

/** Whether the level gives a session without commission. */
export function daSessaoZero(nivel: number): boolean {
  return premiosDoNivel(nivel).some((premio) => premio.tipo === 'sessaoZero');
}
