import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import type { Again } from '@/core/failures';
import { Carregando } from '@/ui/data/Carregando';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { FixedText } from '@/ui/theme/textScale';

interface EcraFiscalProps<T> {
  titulo: string;
  /** The content carries the title, so the top bar drops it once that shows. */
  tituloNoCorpo?: boolean;
  ler: (userId: string, again: Again) => Promise<T>;
  children: (dados: T) => ReactNode;
}

/** The frame of the tax screens: one load for the signed-in therapist, with pull to refresh. */
export function EcraFiscal<T extends object>({ titulo, tituloNoCorpo, ler, children }: EcraFiscalProps<T>) {
  const userId = useAuth().user?.id;
  const state = useAsync(async (again) => (userId ? ler(userId, again) : null), [userId]);

  return (
    <Screen
      cabecalho={<TopBar title={tituloNoCorpo && state.data ? '' : titulo} />}
      aoRefrescar={state.refresh}
      aRefrescar={state.refreshing}
    >
      {userId ? (
        whenLoaded(state, (dados) => (
          <FixedText>
            <View className="gap-5">{children(dados)}</View>
          </FixedText>
        ))
      ) : (
        <Carregando className="mt-16" />
      )}
    </Screen>
  );
}
