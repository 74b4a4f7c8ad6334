import { ProgressBar } from '@/ui/ProgressBar';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface BarraProps {
  fracao: number;
  /** The smallest share that is still drawn as a bar and not as a dot. */
  minimo?: number;
  forte?: boolean;
}

export function Barra({ fracao, minimo = 0.04, forte = false }: BarraProps) {
  const { name, tokens } = useTheme();
  return (
    <ProgressBar
      value={Math.max(minimo, Math.round(fracao * 100) / 100)}
      color={forte ? tokens.primary : tokens.bronze}
      className={name === 'dark' ? 'h-1.5 bg-surface-2' : 'h-1.5 bg-surface-3'}
    />
  );
}
