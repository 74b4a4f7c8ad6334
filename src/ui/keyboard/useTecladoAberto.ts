import { useTeclado } from './useEspacoDoTeclado';

export const useTecladoAberto = (): boolean => useTeclado() !== null;
