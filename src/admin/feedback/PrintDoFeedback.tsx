/*
 * Shows a feedback screenshot as a thumbnail of fixed height that opens full screen when pressed.
 * The thumbnail also measures the picture: its load event stores the aspect ratio that the large
 * image uses. The large view scrolls, because a tall screenshot can exceed the window, and closes
 * by its button or by the modal's own close request.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '@/ui/IconButton';
import { Pressable } from '@/ui/Pressable';
import { ModalWindow } from '@/ui/sheet/ModalWindow';

/**
 * Stands in until the thumbnail has loaded, so the large image has a height even if it is opened
 * early.
 */
const PROPORCAO_DE_TELEMOVEL = 9 / 16;
const LARGURA_MAXIMA = 520;
/**
 * Counted once for each side, to match the horizontal padding of the scroll view.
 */
const MARGEM = 16;

export function PrintDoFeedback({ uri, autor }: { uri: string; autor: string }) {
  const { top, bottom } = useSafeAreaInsets();
  const janela = useWindowDimensions();
  const [aberto, setAberto] = useState(false);
  // Updated only when width and height are both above zero, which avoids a zero or infinite ratio.
  // A picture of 1000 by 2000 gives 0.5.
  const [aspectRatio, setAspectRatio] = useState(PROPORCAO_DE_TELEMOVEL);
  const descricao = `Print do feedback de ${autor}`;
  const fechar = () => setAberto(false);

  // The large image has a width and a ratio, and its height follows. A window 392 wide leaves 392
  // - 32 = 360, and at 0.5 that is 720 high; a window 1000 wide stops at 520. The thumbnail is
  // hidden from assistive technology because the button around it already has a label.
  return (
    <>
      <Pressable
        aria-label={`Ampliar o print de ${autor}`}
        escala={0.99}
        onPress={() => setAberto(true)}
        className="overflow-hidden rounded-xl border border-line bg-surface-2"
      >
        <Image
          aria-hidden
          accessibilityLabel=""
          source={{ uri }}
          contentFit="contain"
          enforceEarlyResizing
          transition={150}
          style={{ width: '100%', height: 220 }}
          onLoad={({ source: { width, height } }) =>
            width > 0 && height > 0 && setAspectRatio(width / height)
          }
        />
      </Pressable>
      <ModalWindow visible={aberto} label={descricao} onClose={fechar}>
        <View className="flex-1 gap-2 bg-black/92" style={{ paddingTop: top + 8, paddingBottom: bottom + 8 }}>
          <IconButton
            icon="fechar"
            iconSize={20}
            label="Fechar o print"
            onPress={fechar}
            className="me-4 size-11 self-end"
          />
          <ScrollView contentContainerClassName="grow items-center justify-center px-4 pb-4">
            <Image
              accessible
              accessibilityLabel={descricao}
              source={{ uri }}
              contentFit="contain"
              enforceEarlyResizing
              style={{
                width: Math.min(janela.width - 2 * MARGEM, LARGURA_MAXIMA),
                aspectRatio,
                borderRadius: 12,
              }}
            />
          </ScrollView>
        </View>
      </ModalWindow>
    </>
  );
}
