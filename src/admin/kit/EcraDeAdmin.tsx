import type { ComponentProps, ReactNode } from 'react';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';

interface EcraDeAdminProps extends Pick<ComponentProps<typeof Screen>, 'rolo' | 'rolagem'> {
  titulo: string;
  leitura: { refresh: () => unknown; refreshing: boolean };
  children: ReactNode;
}

export function EcraDeAdmin({ titulo, leitura, children, ...rest }: EcraDeAdminProps) {
  return (
    <Screen
      {...rest}
      cabecalho={<TopBar title={titulo} />}
      aoRefrescar={leitura.refresh}
      aRefrescar={leitura.refreshing}
    >
      {children}
    </Screen>
  );
}
