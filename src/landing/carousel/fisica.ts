import { clamp } from '@/rules/clamp';

// Speeds are points a second, and a positive one moves the tiles to the left.
export const DERIVA = 38;
const TAU_S = 0.9;
const MAX_V = 3500;
const LANCE_MINIMO = 40;
const REPOUSO = 2;
const MOVIMENTO_MINIMO = 0.02;
const FRAME_MS = 16;
/** A stalled frame must not make the strip jump. */
const FRAME_MAXIMO_MS = 64;

export function wrap(offset: number, cycle: number): number {
  'worklet';
  return ((offset % cycle) + cycle) % cycle;
}

/** The speed with which the strip leaves a finger that moved at `velocityX`. */
export function velocidadeAoLargar(velocityX: number): number {
  'worklet';
  return Math.abs(velocityX) < LANCE_MINIMO ? 0 : clamp(-velocityX, -MAX_V, MAX_V);
}

/** One frame: the speed eases towards `alvo` and carries the strip. With a target of 0 it ends exactly at 0. */
export function avancar(offset: number, vel: number, alvo: number, cycle: number, frameMs: number | null) {
  'worklet';
  const dt = Math.min(FRAME_MAXIMO_MS, frameMs ?? FRAME_MS) / 1000;
  const nova = vel + (alvo - vel) * (1 - Math.exp(-dt / TAU_S));
  return {
    offset: Math.abs(nova) > MOVIMENTO_MINIMO ? wrap(offset + nova * dt, cycle) : offset,
    vel: alvo === 0 && Math.abs(nova) < REPOUSO ? 0 : nova,
  };
}
