import { MarcaDagua } from '@/ui/surfaces/MarcaDagua';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** The watermark in bronze, faint enough to lie behind text. */
export function MarcaDeFundo({ largura }: { largura: number }) {
  const { name, tokens } = useTheme();
  return <MarcaDagua largura={largura} cor={tokens.bronze} opacidade={name === 'dark' ? 0.1 : 0.08} />;
}
