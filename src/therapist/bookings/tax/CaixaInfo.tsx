import { Caixa } from '@/ui/Caixa';
import { Icon } from '@/ui/icons/Icon';
import { circle, outline, path } from '@/ui/icons/icons';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

const INFO = outline(circle(12, 12, 8.5), path('M12 11v5.2'), circle(12, 7.8, 0.9));

export function CaixaInfo({ children }: { children: string }) {
  const { tokens } = useTheme();

  return (
    <Caixa tom="ouro" espaco="justo" respiro="justo" linha style={{ alignItems: 'flex-start' }}>
      <Icon def={INFO} size={18} color={tokens.goldInk} />
      <Text className="flex-1 text-caption">{children}</Text>
    </Caixa>
  );
}
