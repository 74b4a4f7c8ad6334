import { clamp } from '@/rules/clamp';

/** 1 turns to the next month, -1 to the previous. */
export type Sentido = 1 | -1;

/** A page turn in progress: the month indexes of the sheet on top and of the one underneath. */
export type Viragem = { deCima: number; deBaixo: number; sentido: Sentido };

const ESTICAO_MIN = -0.03;
const ESTICAO_MAX = 1.12;
const GANHO_NO_ESTICAO = 0.06;
/** In turns per second. */
const VELOCIDADE_QUE_DECIDE = 0.9;
const SEGUNDOS_DE_EMBALO = 0.18;

export function novaViragem(mes: number, sentido: Sentido): Viragem {
  const deCima = sentido === 1 ? mes : mes - 1;
  return { deCima, deBaixo: deCima + 1, sentido };
}

/** How far the top sheet is lifted: 0 lying on the other, 1 gone. */
export function deslocamentoDe(progresso: number, sentido: Sentido): number {
  'worklet';
  const limitado = clamp(progresso, ESTICAO_MIN, ESTICAO_MAX);
  return sentido === 1 ? limitado : 1 - limitado;
}

/** The sheet is heavy at both ends, light in the middle, and stiff when pulled past either end. */
export function arrastarFolha(progresso: number, delta: number): number {
  'worklet';
  const dentro = progresso >= 0 && progresso <= 1;
  const ganho = dentro ? 0.8 + 0.55 * Math.sin(Math.PI * progresso) : GANHO_NO_ESTICAO;
  return clamp(progresso + ganho * delta, ESTICAO_MIN, ESTICAO_MAX);
}

/** Whether a released sheet completes its turn: a flick decides alone, otherwise where it would coast to. */
export function viragemPassa(progresso: number, velocidade: number): boolean {
  'worklet';
  if (Math.abs(velocidade) > VELOCIDADE_QUE_DECIDE) return velocidade > 0;
  return progresso + SEGUNDOS_DE_EMBALO * velocidade >= 0.5;
}

/** The finger's travel for one whole turn of a sheet with rows this tall. */
export function cursoDoArrasto(alturaDasSemanas: number): number {
  return clamp(alturaDasSemanas * 0.55, 160, 205);
}
