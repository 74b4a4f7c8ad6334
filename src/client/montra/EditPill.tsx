import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { BlocoDaMontra, MontraProps } from './dados';

interface EditPillProps {
  onPress: () => void;
  label: string;
  /** The spoken label, when it should say more than `label`. */
  rotulo?: string;
  style?: StyleProp<ViewStyle>;
}

export function EditPill({ onPress, label, rotulo, style }: EditPillProps) {
  const { tokens } = useTheme();

  return (
    <Pressable
      aria-label={rotulo ?? label}
      escala={0.94}
      hitSlop={8}
      redondo={false}
      onPress={() => onPress()}
      style={style}
      className="min-h-8 flex-row items-center gap-1.5 rounded-full border border-primary/40 bg-surface px-3"
    >
      <Icon name="lapis" size={12} color={tokens.primaryInk} />
      <Text className="font-semibold text-primary-ink text-xs">{label}</Text>
    </Pressable>
  );
}

type EditarBlocoProps = Pick<MontraProps, 'onEdit'> & Pick<EditPillProps, 'style'> & { bloco: BlocoDaMontra };

/** The pill of one block of the page; nothing in the client's form. */
export function EditarBloco({ bloco, onEdit, style }: EditarBlocoProps) {
  const t = useTranslations('montra');
  if (!onEdit) return null;

  return (
    <EditPill
      label={t(bloco === 'galeria' ? 'blocoGaleria' : 'editar')}
      rotulo={t(`editarAria.${bloco}`)}
      onPress={() => onEdit(bloco)}
      style={style}
    />
  );
}
