import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { cn } from '../theme/classes';
import { useTheme } from '../theme/ThemeProvider';

type Props = {
  nome: string;
  icone?: IconName;
  nota?: string;
  mensagens: number;
  escolhida: boolean;
  sino?: { ligado: boolean; alternar: () => void };
  onPress: () => void;
};

export function LinhaDaSala({ nome, icone, nota, mensagens, escolhida, sino, onPress }: Props) {
  const t = useTranslations('comunidade.pulso');
  const { tokens } = useTheme();

  return (
    <View className={cn('flex-row items-center', escolhida && 'bg-primary-tint')}>
      <Pressable
        aria-selected={escolhida}
        escala={0.99}
        onPress={onPress}
        className="flex-1 flex-row items-center gap-3 px-5 py-3.5"
      >
        {icone && <Icon name={icone} size={19} color={escolhida ? tokens.primary : tokens.muted} />}
        <View className="flex-1">
          <Text className={cn('text-base', escolhida && 'font-semibold text-primary-ink')}>{nome}</Text>
          {nota ? <Text className="text-2xs text-muted">{nota}</Text> : null}
        </View>
        <Text className="text-muted text-xs">
          {mensagens > 0 ? t('mensagens', { n: mensagens }) : t('semMensagens')}
        </Text>
      </Pressable>
      {sino && (
        <Pressable
          role="switch"
          aria-checked={sino.ligado}
          aria-label={t(sino.ligado ? 'sinoDesligarSala' : 'sinoLigarSala', { sala: nome })}
          hitSlop={6}
          onPress={sino.alternar}
          className={cn(
            'me-2 size-9 items-center justify-center rounded-xl border',
            sino.ligado ? 'border-primary/60 bg-primary-tint' : 'border-transparent',
          )}
        >
          <Icon name="sino" size={17} color={sino.ligado ? tokens.primary : tokens.muted} />
        </Pressable>
      )}
    </View>
  );
}
