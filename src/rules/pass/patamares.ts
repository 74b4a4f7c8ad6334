import { contagem } from './contagem';

export const PATAMARES = [
  { id: 'bronze', desde: 1 },
  { id: 'prata', desde: 5 },
  { id: 'ouro', desde: 10 },
  { id: 'platina', desde: 20 },
  { id: 'diamante', desde: 30 },
] as const;

export type PasseTier = 'nenhum' | (typeof PATAMARES)[number]['id'];

export function patamar(nivel: number): PasseTier {
  const atingidos = PATAMARES.filter(({ desde }) => desde <= contagem(nivel));
  return atingidos.at(-1)?.id ?? 'nenhum';
}

/** @public */
export function proximoPatamar(nivel: number): { id: PasseTier; nivel: number } | null {
  const proximo = PATAMARES.find(({ desde }) => desde > contagem(nivel));
  return proximo ? { id: proximo.id, nivel: proximo.desde } : null;
}
