import { useRouter } from 'expo-router';
import { type PedidoALista, parametrosDaLista } from './paraALista';

export function useAbrirLista() {
  const router = useRouter();
  return (pedido: PedidoALista) =>
    router.push({ pathname: '/cliente/lista', params: parametrosDaLista(pedido, Date.now()) });
}
