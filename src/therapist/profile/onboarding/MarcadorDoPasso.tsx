import { View } from 'react-native';
import type { EstadoDoPasso } from '@/rules/therapist/passosDaEntrada';
import { Icon } from '@/ui/icons/Icon';
import { circle, outline, path } from '@/ui/icons/icons';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

const RELOGIO = outline(circle(12, 12, 9), path('M12 7.5V12l3 2'));

const FUNDOS = {
  feito: 'bg-accent',
  analise: 'border border-bronze bg-bronze-tint',
  proximo: 'bg-primary',
  porFazer: 'border border-line-strong bg-surface-2',
};

export function MarcadorDoPasso({ estado, numero }: { estado: EstadoDoPasso | 'proximo'; numero: number }) {
  const { tokens } = useTheme();

  return (
    <View aria-hidden className={cn('size-7 items-center justify-center rounded-full', FUNDOS[estado])}>
      {estado === 'feito' && <Icon name="visto" size={15} strokeWidth={3} color={tokens.onAccent} />}
      {estado === 'analise' && <Icon def={RELOGIO} size={15} strokeWidth={2.2} color={tokens.bronzeInk} />}
      {estado === 'proximo' && <Text className="font-bold text-caption text-on-primary">{numero}</Text>}
      {estado === 'porFazer' && <Text className="font-semibold text-caption text-muted">{numero}</Text>}
    </View>
  );
}
