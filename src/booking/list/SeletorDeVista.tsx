import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

export type VistaDasMarcacoes = 'lista' | 'agenda';

const VISTAS = [
  ['lista', 'vistaLista'],
  ['agenda', 'vistaAgenda'],
] as const;

interface SeletorDeVistaProps {
  vista: VistaDasMarcacoes;
  onMudar: (vista: VistaDasMarcacoes) => void;
}

export function SeletorDeVista({ vista, onMudar }: SeletorDeVistaProps) {
  const t = useTranslations('agenda');

  return (
    <View className="mx-5 my-3 flex-row self-start rounded-full border border-line bg-surface-2 p-0.75">
      {VISTAS.map(([valor, rotulo]) => (
        <Pressable
          key={valor}
          aria-selected={valor === vista}
          semBrilho
          hitSlop={{ top: 4, bottom: 4 }}
          onPress={() => onMudar(valor)}
          className={cn(
            'min-h-9 justify-center rounded-full px-5',
            valor === vista && 'bg-surface/95 shadow-sm',
          )}
        >
          <Text
            className={cn(
              'text-sm',
              valor === vista ? 'font-bold text-primary-ink' : 'font-medium text-muted',
            )}
          >
            {t(rotulo)}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}
