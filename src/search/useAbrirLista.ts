import { useRouter } from 'expo-router';
import { horaCerta } from '@/core/horaCerta';
import { type PedidoALista, parametrosDaLista } from './paraALista';

export function useAbrirLista() {
  const router = useRouter();
  return (pedido: PedidoALista) =>
    router.push({ pathname: '/cliente/lista', params: parametrosDaLista(pedido, horaCerta()) });
}
