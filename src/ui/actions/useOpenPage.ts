import { abrirNoApp } from '@/core/navigation/abrirNoApp';
import { useTheme } from '../theme/ThemeProvider';

/** Opens a web page in the in-app browser, dressed in the theme's colours. */
export function useOpenPage(): (url: string) => void {
  const { tokens } = useTheme();
  return (url) => void abrirNoApp(url, { fundo: tokens.surface, tinta: tokens.primary });
}
