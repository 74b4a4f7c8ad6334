import { contagem, deUmAte, percentagem } from './contagem';
import type { EstadoDoMarco, MarcoDaEstrada, Premio, Resgatados } from './premios';

export type ClientePasseTier = 'novo' | 'conhecido' | 'habitual' | 'fiel' | 'ouro';
export type EstadoDoDegrau = EstadoDoMarco;

export type DegrauDaEscada = {
  id: Exclude<ClientePasseTier, 'novo'>;
  /** The completed sessions that reach this step. */
  sessoes: number;
  premios: readonly Premio[];
};

/** The client's ladder. A step's number is its position, from 1. */
export const ESCADA_DO_CLIENTE: readonly DegrauDaEscada[] = [
  { id: 'conhecido', sessoes: 1, premios: [{ tipo: 'pele', id: 'teal' }] },
  {
    id: 'habitual',
    sessoes: 10,
    premios: [
      { tipo: 'moldura', id: 'bronze' },
      { tipo: 'pele', id: 'salva' },
    ],
  },
  { id: 'fiel', sessoes: 25, premios: [{ tipo: 'moldura', id: 'prata' }] },
  { id: 'ouro', sessoes: 50, premios: [{ tipo: 'moldura', id: 'ouro' }] },
];

export function linhaDoDegrau(degrau: number): DegrauDaEscada | undefined {
  return ESCADA_DO_CLIENTE[contagem(degrau) - 1];
}

export function degrauDoCliente(sessoes: number): number {
  return ESCADA_DO_CLIENTE.filter((degrau) => degrau.sessoes <= contagem(sessoes)).length;
}

export function patamarDoCliente(sessoes: number): ClientePasseTier {
  return linhaDoDegrau(degrauDoCliente(sessoes))?.id ?? 'novo';
}

export type ProgressoDoCliente = {
  sessoes: number;
  degrau: number;
  /** The sessions at which the current step began. */
  de: number;
  /** The sessions of the next step; null at the top. */
  ate: number | null;
  faltam: number;
  pct: number;
};

export function progressoDoCliente(feitas: number): ProgressoDoCliente {
  const sessoes = contagem(feitas);
  const degrau = degrauDoCliente(sessoes);
  const de = linhaDoDegrau(degrau)?.sessoes ?? 0;
  const ate = linhaDoDegrau(degrau + 1)?.sessoes ?? null;
  if (ate === null) return { sessoes, degrau, de, ate, faltam: 0, pct: 100 };
  return { sessoes, degrau, de, ate, faltam: ate - sessoes, pct: percentagem(sessoes - de, ate - de) };
}

export function marcosDoCliente(): MarcoDaEstrada[] {
  return ESCADA_DO_CLIENTE.map(({ premios }, i) => ({ nivel: i + 1, premios }));
}

export function estadoDoDegrau(degrau: number, degrauAtual: number, resgatados: Resgatados): EstadoDoDegrau {
  if (contagem(degrau) > contagem(degrauAtual)) return 'trancado';
  return resgatados.has(contagem(degrau)) ? 'aberto' : 'porAbrir';
}

export function degrausPorAbrir(degrauAtual: number, resgatados: Resgatados): number[] {
  const atingidos = deUmAte(Math.min(contagem(degrauAtual), ESCADA_DO_CLIENTE.length));
  return atingidos.filter((degrau) => !resgatados.has(degrau));
}

export function premiosDoDegrau(degrau: number): readonly Premio[] {
  return linhaDoDegrau(degrau)?.premios ?? [];
}
