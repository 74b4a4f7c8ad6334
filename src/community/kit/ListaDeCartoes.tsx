import { FlatList, type FlatListProps } from 'react-native';
import { useRefrescar } from '@/ui/screen/useRefrescar';
import { RESPIRO_INFERIOR_PT } from '@/ui/theme/scales';

type Props<T> = FlatListProps<T> & { estado: Parameters<typeof useRefrescar>[0] };

const CONTEUDO = { gap: 12, paddingHorizontal: 20, paddingTop: 4, paddingBottom: RESPIRO_INFERIOR_PT };

/** The list that fills a tab of the hub, with pull-to-refresh. */
export function ListaDeCartoes<T extends { id: string }>({ estado, ...lista }: Props<T>) {
  return (
    <FlatList
      keyExtractor={({ id }) => id}
      windowSize={7}
      removeClippedSubviews
      showsVerticalScrollIndicator={false}
      contentContainerStyle={CONTEUDO}
      refreshControl={useRefrescar(estado)}
      {...lista}
    />
  );
}
