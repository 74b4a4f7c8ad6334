import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Icon } from '@/ui/icons/Icon';
import { ICONS, type IconDef, outline, path } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { AcoesDaZona } from './useAcoesDaZona';

const SAIR_DO_TABULEIRO = outline(path('M12 15V3.5M8 7l4-3.5L16 7M5 12v6a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2v-6'));
const LUPA_COM_MAIS = outline(...ICONS.procurar.el, path('M10.7 7.7v6M7.7 10.7h6'));

interface BotaoProps {
  icone: IconDef;
  texto: string;
  /** Only for a button that stays on. */
  ativo?: boolean;
  onPress: () => void;
}

function Botao({ icone, texto, ativo, onPress }: BotaoProps) {
  const { tokens } = useTheme();
  return (
    <Pressable
      aria-label={texto}
      aria-selected={ativo}
      onPress={onPress}
      className={cn(
        'h-13.5 flex-1 items-center justify-center gap-1 overflow-hidden rounded-tile border px-1',
        ativo ? 'border-primary bg-primary' : 'border-line',
      )}
    >
      <Icon def={icone} size={18} preenchido={ativo} color={ativo ? tokens.onPrimary : tokens.ink} />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        className={cn('font-bold text-2xs', ativo && 'text-on-primary')}
      >
        {texto}
      </Text>
    </Pressable>
  );
}

export function BotoesDaZona({
  guardada,
  alerta,
  onGuardar,
  onAlerta,
  onPartilhar,
  onAproximar,
}: AcoesDaZona & { onAproximar?: () => void }) {
  const t = useTranslations('globoFolha');
  return (
    <View role="toolbar" className="flex-row gap-1.5">
      <Botao
        icone={ICONS.estrela}
        texto={t(guardada ? 'guardada' : 'guardar')}
        ativo={guardada}
        onPress={onGuardar}
      />
      <Botao
        icone={ICONS.sino}
        texto={t(alerta ? 'alertaAtivo' : 'alerta')}
        ativo={alerta}
        onPress={onAlerta}
      />
      <Botao icone={SAIR_DO_TABULEIRO} texto={t('partilhar')} onPress={onPartilhar} />
      {onAproximar && <Botao icone={LUPA_COM_MAIS} texto={t('aproximar')} onPress={onAproximar} />}
    </View>
  );
}
