/*
 * Holds the globe's colours for the light and dark themes, and converts a palette of hex strings
 * into float arrays under the same names.
 */
import { cor } from './cor';

export const CLARO = {
  /** The sea, from its lit side to its shaded one. */
  oceanInicio: '#2A9A8E',
  oceanFim: '#082F2C',
  terraClara: '#F3D2C0',
  terraMedia: '#DA9F82',
  terraEscura: '#A8664C',
  /** What the land fades to once Portugal shows its municipalities' colours. */
  terraNeutraClara: '#F3E7E0',
  terraNeutraMedia: '#E5D2C8',
  terraNeutraEscura: '#C9AC9E',
  linha: '#4A2A20',
};

export type Paleta = typeof CLARO;

/**
 * Typed by the light palette, so a colour added there must be added here too before this compiles.
 */
export const ESCURO: Paleta = {
  oceanInicio: '#0F3F3A',
  oceanFim: '#041512',
  terraClara: '#80594A',
  terraMedia: '#5F4134',
  terraEscura: '#3C2921',
  terraNeutraClara: '#3A302B',
  terraNeutraMedia: '#2F2723',
  terraNeutraEscura: '#221C19',
  linha: '#F6E2D6',
};

export const ANEL_CLARO = { fundo: 'rgba(35,44,39,0.3)', trilho: 'rgba(255,248,244,0.45)', arco: '#FFF8F4' };
export const ANEL_ESCURO = {
  fundo: 'rgba(236,240,236,0.22)',
  trilho: 'rgba(236,240,236,0.35)',
  arco: '#ECF0EC',
};

export type CoresGL = Record<keyof Paleta, Float32Array>;

export function converterCores(paleta: Paleta): CoresGL {
  // `Object.fromEntries` loses the key names, hence the cast. It holds because every entry of the
  // palette is carried over.
  return Object.fromEntries(Object.entries(paleta).map(([nome, hex]) => [nome, cor(hex)])) as CoresGL;
}
