import type { ComponentProps, ReactNode } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useAlturaDaBarraGlobal, useBarraAoRolar } from '@/core/navigation/barra';
import { BareScreen, WITH_INPUTS } from './BareScreen';
import { COLUMN } from './column';
import { COLUMN_GAP, Fatias } from './Fatias';
import { useHeaderRoom } from './HeaderFrame';
import { RevealingScrollView } from './RevealingScrollView';
import { RecuoDoEcra, SCREEN_GUTTER, VERTICAL_PADDING } from './recuo';
import { useRefrescar } from './useRefrescar';

interface ScreenProps {
  children?: ReactNode;
  /** False gives a fixed column, for a screen that brings its own list. */
  scroll?: boolean;
  /** Scrolling down hides the bottom bar. */
  barraFlutuante?: boolean;
  aoRefrescar?: () => unknown;
  aRefrescar?: boolean;
  rolo?: ComponentProps<typeof ScrollView>['ref'];
  /** A header that neither scrolls nor enters. Without it, the first child is the header, and stands as high. */
  cabecalho?: ReactNode;
  semEntrada?: boolean;
  /** Receives the vertical scroll offset. */
  rolagem?: SharedValue<number>;
}

/** The frame of every screen: safe area, backdrop, and a padded column whose children enter one by one. */
export function Screen({
  children,
  scroll = true,
  barraFlutuante = false,
  aoRefrescar,
  aRefrescar = false,
  rolo,
  cabecalho,
  semEntrada = false,
  rolagem,
}: ScreenProps) {
  const barRoom = useAlturaDaBarraGlobal();
  const headerRoom = useHeaderRoom();
  const bar = useBarraAoRolar();
  const refreshControl = useRefrescar(aoRefrescar && { refresh: aoRefrescar, refreshing: aRefrescar });

  const column = {
    ...COLUMN,
    gap: COLUMN_GAP,
    paddingHorizontal: SCREEN_GUTTER,
    paddingTop: cabecalho ? VERTICAL_PADDING : headerRoom,
    paddingBottom: VERTICAL_PADDING + barRoom,
  };

  function onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
    rolagem?.set(event.nativeEvent.contentOffset.y);
    if (barraFlutuante) bar.onScroll(event);
  }

  return (
    <BareScreen wide safeBottom keyboardRoom={scroll}>
      <View style={COLUMN}>{cabecalho}</View>
      <RecuoDoEcra value={SCREEN_GUTTER}>
        {scroll ? (
          <RevealingScrollView
            ref={rolo}
            covered={barRoom}
            className="flex-1"
            contentContainerStyle={column}
            {...WITH_INPUTS}
            refreshControl={refreshControl}
            {...((rolagem || barraFlutuante) && { onScroll, scrollEventThrottle: bar.scrollEventThrottle })}
          >
            <Fatias semEntrada={semEntrada}>{children}</Fatias>
          </RevealingScrollView>
        ) : (
          <View className="flex-1" style={column}>
            {children}
          </View>
        )}
      </RecuoDoEcra>
    </BareScreen>
  );
}
