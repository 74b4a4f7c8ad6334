import { type ReactNode, useState } from 'react';
import { FlatList, type FlatListProps, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useAlturaDaBarraGlobal } from '@/core/navigation/barra';
import { ENTRADA_DURACAO } from '@/core/navigation/transicoes';
import { useEntrance } from '../motion/useEntrance';
import { RESPIRO_INFERIOR_PT } from '../theme/scales';
import { WITH_INPUTS } from './BareScreen';
import { RevealingScrollView } from './RevealingScrollView';
import { RecuoDoEcra, SCREEN_GUTTER, VERTICAL_PADDING } from './recuo';
import { useRefrescar } from './useRefrescar';
import { RowStates } from './useRowState';

interface ScreenListProps<T> extends Pick<FlatListProps<T>, 'data' | 'renderItem'> {
  /** What a pull refreshes. */
  state: Parameters<typeof useRefrescar>[0];
  header: ReactNode;
  footer?: ReactNode;
}

const PADDING = {
  paddingHorizontal: SCREEN_GUTTER,
  paddingTop: VERTICAL_PADDING,
  paddingBottom: RESPIRO_INFERIOR_PT,
};

/** The column of a `Screen` around rows without a bound, of which only those near the window are drawn. */
export function ScreenList<T extends { id: string }>({ state, header, footer, ...rows }: ScreenListProps<T>) {
  const entrance = useEntrance({ rise: 10, duration: ENTRADA_DURACAO });
  const refreshControl = useRefrescar(state);
  const barRoom = useAlturaDaBarraGlobal();
  const [rowStates] = useState(() => new Map());

  return (
    <RecuoDoEcra value={SCREEN_GUTTER}>
      <RowStates value={rowStates}>
        <Animated.View style={[{ flex: 1 }, entrance]}>
          <FlatList
            {...rows}
            renderScrollComponent={(props) => <RevealingScrollView {...props} covered={barRoom} />}
            keyExtractor={({ id }) => id}
            ListHeaderComponent={<View className="gap-5">{header}</View>}
            ListFooterComponent={<View className="mt-5">{footer}</View>}
            contentContainerStyle={PADDING}
            refreshControl={refreshControl}
            windowSize={11}
            // Android would take the focus from an input in the header or footer when it clips them.
            removeClippedSubviews={false}
            {...WITH_INPUTS}
          />
        </Animated.View>
      </RowStates>
    </RecuoDoEcra>
  );
}
