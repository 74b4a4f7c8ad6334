import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Icon } from '@/ui/icons/Icon';
import { circle, ICONS, outline, path } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { VIDRO } from './vidro';

const BOTOES = [
  {
    acao: 'onPerto',
    rotulo: 'pertoDeMim',
    icone: outline(circle(12, 12, 7), circle(12, 12, 2.5), path('M12 2v3M12 19v3M2 12h3M19 12h3')),
  },
  { acao: 'onMais', rotulo: 'aproximar', icone: outline(path('M12 5v14M5 12h14')) },
  { acao: 'onMenos', rotulo: 'afastar', icone: outline(path('M5 12h14')) },
  { acao: 'onRepor', rotulo: 'reporVista', icone: ICONS.globo },
] as const;

export function ControlosDoGlobo(acoes: Record<(typeof BOTOES)[number]['acao'], () => void>) {
  const t = useTranslations('globoProcura');
  const { tokens } = useTheme();

  return (
    <View className={cn('absolute right-3 bottom-10 overflow-hidden rounded-2xl', VIDRO)}>
      {BOTOES.map(({ acao, rotulo, icone }, k) => (
        <Pressable
          key={acao}
          aria-label={t(rotulo)}
          onPress={acoes[acao]}
          className={cn('size-11 items-center justify-center', k > 0 && 'border-line border-t')}
        >
          <Icon def={icone} color={acao === 'onPerto' ? tokens.primary : tokens.ink} />
        </Pressable>
      ))}
    </View>
  );
}
