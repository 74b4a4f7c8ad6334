import logoClaro from '@assets/brand/logo-claro.png';
import logoEscuro from '@assets/brand/logo-escuro.png';
import lotusClaro from '@assets/brand/lotus-claro.webp';
import lotusEscuro from '@assets/brand/lotus-escuro.webp';
import { useTheme } from '../theme/ThemeProvider';

export const LOGO_ASPECT_RATIO = 569 / 459;

export function useLogo() {
  return useTheme().name === 'dark' ? logoEscuro : logoClaro;
}

export function useLotus() {
  return useTheme().name === 'dark' ? lotusEscuro : lotusClaro;
}
