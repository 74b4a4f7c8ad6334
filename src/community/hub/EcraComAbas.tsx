import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTecladoAberto } from '@/ui/keyboard/useTecladoAberto';
import { useEntrance } from '@/ui/motion/useEntrance';
import { BareScreen } from '@/ui/screen/BareScreen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { FixedText } from '@/ui/theme/textScale';
import { Abas, type AbasProps } from './Abas';

/** In a lower window, by the size of its text, the messages need the motto's room. */
const ALTURA_COM_LEMA = 560;

type Props<Chave> = AbasProps<Chave> & { titulo: string; lema?: string; children: ReactNode };

/** A screen whose content, edge to edge under a tab bar, mounts afresh with each change of tab. */
export function EcraComAbas<Chave extends string>({ titulo, lema, children, ...abas }: Props<Chave>) {
  const teclado = useTecladoAberto();
  const { height, fontScale } = useWindowDimensions();

  return (
    <BareScreen keyboardRoom={false}>
      <TopBar title={titulo} />
      {/* While someone types, the room goes to the conversation. */}
      {!teclado && (
        <FixedText>
          <View className="gap-3 px-5 py-3">
            {lema && height >= ALTURA_COM_LEMA * fontScale ? (
              <Text role="heading" aria-level={2} className="font-display-bold text-title">
                {lema}
              </Text>
            ) : null}
            <Abas {...abas} />
          </View>
        </FixedText>
      )}
      <Conteudo key={abas.activa}>{children}</Conteudo>
    </BareScreen>
  );
}

function Conteudo({ children }: { children: ReactNode }) {
  const entrada = useEntrance({ rise: 0, duration: 160 });
  return <Animated.View style={[{ flex: 1 }, entrada]}>{children}</Animated.View>;
}
