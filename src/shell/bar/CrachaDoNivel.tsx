import { View } from 'react-native';
import type { ResumoDoPasse } from '@/core/navigation/resumoDoPasse';
import { Text } from '@/ui/Text';
import { alfa } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';

const TINTA_SOBRE_OURO = '#3b2a05';

/** The user's level over the reputation tab: gold while a reward waits to be opened. */
export function CrachaDoNivel({ resumo }: { resumo: ResumoDoPasse | null }) {
  const { tokens } = useTheme();
  if (!resumo || resumo.nivel < 1) return null;
  const ouro = resumo.porAbrir > 0;

  return (
    <View
      className={`pointer-events-none absolute -top-[7px] h-[18px] min-w-[18px] items-center justify-center rounded-full border-[1.5px] px-1 ${ouro ? 'border-surface bg-gold' : 'border-line bg-surface-2'}`}
      style={[{ end: -12 }, ouro && { boxShadow: `0 0 6px ${alfa(tokens.gold, 0.6)}` }]}
    >
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={1}
        className="font-bold text-[10px] leading-[13px]"
        style={{ color: ouro ? TINTA_SOBRE_OURO : tokens.muted }}
      >
        {resumo.nivel}
      </Text>
    </View>
  );
}
