import { avancarBalanco, type Balanco, criarBalanco } from './balanco';
import { avancarInercia, type Inercia, limitarZoom, type Vista } from './vista';
import { avancarVoo, BOTAO_MS, VOO_MS, type Voo, vooCurto, vooLongo } from './voo';

/** The view and everything that may be moving it. */
export interface Movimento {
  readonly vista: Vista;
  /** Whether the idle sway may run. */
  rodando: boolean;
  balanco: Balanco | null;
  /** The longitude that the sway settles on. */
  pessoas: number | null;
  voo: Voo | null;
  inercia: Inercia | null;
  /** The system asks for reduced motion. */
  reduzido: boolean;
}

export function criarMovimento(vista: Vista, rodando: boolean): Movimento {
  return { vista, rodando, balanco: null, pessoas: null, voo: null, inercia: null, reduzido: false };
}

/** Stops the globe where it is. */
export function apanhar(movimento: Movimento): void {
  movimento.rodando = false;
  movimento.balanco = null;
  movimento.voo = null;
  movimento.inercia = null;
}

export function voarPerto(movimento: Movimento, alvo: Vista, base = VOO_MS): void {
  apanhar(movimento);
  movimento.voo = vooCurto(movimento.vista, alvo, base, movimento.reduzido);
}

export function voarLonge(movimento: Movimento, alvo: Vista, depoisRodar = false): void {
  apanhar(movimento);
  movimento.rodando = depoisRodar;
  movimento.voo = vooLongo(movimento.vista, alvo, movimento.reduzido);
}

/** Counts from where a running flight is going, so that quick presses add up. */
export function zoomPor(movimento: Movimento, fator: number): void {
  const base = movimento.voo?.para ?? movimento.vista;
  voarPerto(movimento, { ...base, zoom: limitarZoom(base.zoom * fator) }, BOTAO_MS);
}

export const parado = ({ voo, inercia }: Movimento) => !voo && !inercia;

export const querRodar = ({ rodando, reduzido }: Movimento) => rodando && !reduzido;

/** Advances the view by one frame. True when it was the sway that moved it. */
export function avancarMovimento(movimento: Movimento, agora: number, dt: number): boolean {
  const { vista, voo, inercia, pessoas } = movimento;
  const balancou = parado(movimento) && querRodar(movimento);
  if (voo && avancarVoo(voo, agora, vista)) movimento.voo = null;
  if (balancou) {
    movimento.balanco ??= criarBalanco(vista.lon, pessoas);
    if (!avancarBalanco(movimento.balanco, vista, dt, pessoas)) apanhar(movimento);
  }
  if (inercia && !avancarInercia(inercia, vista, dt)) movimento.inercia = null;
  return balancou;
}
