import type { ReactNode } from 'react';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';

interface EcraDeAdminProps {
  titulo: string;
  leitura: { refresh: () => unknown; refreshing: boolean };
  children: ReactNode;
}

export function EcraDeAdmin({ titulo, leitura, children }: EcraDeAdminProps) {
  return (
    <Screen
      cabecalho={<TopBar title={titulo} />}
      aoRefrescar={leitura.refresh}
      aRefrescar={leitura.refreshing}
    >
      {children}
    </Screen>
  );
}
