import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { HoldingDialog } from '@/ui/sheet/HoldingDialog';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

type Props = {
  icone: IconName;
  titulo: string;
  camada: number;
  /** How dark the screen behind gets, from 0 to 1. */
  veu: number;
  children: ReactNode;
};

/** A sheet that only its own buttons close. */
export function FolhaDeAviso({ icone, titulo, camada, veu, children }: Props) {
  const { tokens } = useTheme();
  const insets = useSafeAreaInsets();

  return (
    <HoldingDialog
      label={titulo}
      level={camada}
      className="absolute inset-0 items-center justify-end"
      style={{ backgroundColor: `rgba(0,0,0,${veu})`, paddingTop: insets.top + 24 }}
    >
      <View
        className="w-full max-w-140 shrink overflow-hidden rounded-t-3xl bg-canvas"
        style={{ paddingBottom: insets.bottom }}
      >
        <ScrollView bounces={false} contentContainerClassName="gap-4 p-6">
          <View className="size-13 items-center justify-center rounded-2xl bg-primary-tint">
            <Icon name={icone} size={26} color={tokens.primary} />
          </View>
          <Text role="heading" className="font-display text-xl">
            {titulo}
          </Text>
          {children}
        </ScrollView>
      </View>
    </HoldingDialog>
  );
}
