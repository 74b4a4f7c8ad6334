import { type ReactNode, useState } from 'react';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { type SharedValue, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { inertState } from '@/platform/accessibility/inertState';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

export type RotulosDoPedido = Record<'aceitar' | 'recusar' | 'aceitarAria' | 'recusarAria', string>;

interface PedidoDeslizavelProps {
  children: ReactNode;
  aoAceitar: () => void;
  aoRecusar: () => void;
  aceitarDesativado: boolean;
  recusarDesativado: boolean;
  rotulos: RotulosDoPedido;
}

const LIMIAR = 48;
const MOSAICO = 'w-30 items-center justify-center gap-1 rounded-2xl';

/** Slides a request aside to reveal a tile that accepts it, or one that declines it. */
export function PedidoDeslizavel({
  children,
  aoAceitar,
  aoRecusar,
  aceitarDesativado,
  recusarDesativado,
  rotulos,
}: PedidoDeslizavelProps) {
  const { tokens } = useTheme();

  return (
    <Swipeable
      friction={2}
      leftThreshold={LIMIAR}
      rightThreshold={LIMIAR}
      overshootLeft={false}
      overshootRight={false}
      containerStyle={{ overflow: 'visible' }}
      renderLeftActions={(progresso, _translation, { close }) => (
        <Revelado progresso={progresso}>
          <Pressable
            aria-label={rotulos.aceitarAria}
            tato="forte"
            disabled={aceitarDesativado}
            onPress={() => {
              close();
              aoAceitar();
            }}
            className={cn(MOSAICO, 'mr-2 bg-primary', aceitarDesativado && 'opacity-50')}
          >
            <Icon name="visto" size={18} color={tokens.onPrimary} />
            <Text className="font-bold text-on-primary">{rotulos.aceitar}</Text>
          </Pressable>
        </Revelado>
      )}
      renderRightActions={(progresso, _translation, { close }) => (
        <Revelado progresso={progresso}>
          <Pressable
            aria-label={rotulos.recusarAria}
            tato="forte"
            disabled={recusarDesativado}
            onPress={() => {
              close();
              aoRecusar();
            }}
            className={cn(MOSAICO, 'ml-2 bg-danger', recusarDesativado && 'opacity-50')}
          >
            <Text className="font-bold text-on-danger">{rotulos.recusar}</Text>
          </Pressable>
        </Revelado>
      )}
    >
      {children}
    </Swipeable>
  );
}

/** A tile lies under the card: at rest it would show around its rounded corners, and answer to a screen reader. */
function Revelado({ progresso, children }: { progresso: SharedValue<number>; children: ReactNode }) {
  const [aVista, setAVista] = useState(false);
  useAnimatedReaction(
    () => progresso.get() > 0,
    (agora, antes) => {
      if (agora !== (antes ?? false)) scheduleOnRN(setAVista, agora);
    },
  );
  const opacidade = useAnimatedStyle(() => ({ opacity: progresso.get() > 0 ? 1 : 0 }));

  return (
    <Animated.View {...inertState(!aVista)} style={[{ flexDirection: 'row' }, opacidade]}>
      {children}
    </Animated.View>
  );
}
