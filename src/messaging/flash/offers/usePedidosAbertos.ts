import { useEffect, useEffectEvent, useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { rereadOnBroadcast } from '@/core/backend/rereadOnBroadcast';
import { horaCerta } from '@/core/horaCerta';
import { SAMPLES } from '@/core/settings';
import { useAoReaparecer } from '@/ui/activity/useAoReaparecer';
import { usePolling } from '@/ui/activity/usePolling';
import { useAsync } from '@/ui/data/useAsync';
import { EVENTO_DOS_PEDIDOS, TOPICO_DOS_PEDIDOS } from '../records';
import { lerPedidosAbertos } from './api';
import { comACarga, comOsNovos, contarNovos, LISTA_INICIAL } from './lista';

const POLL_MS = 30_000;
/** The switch shows as on before its write lands, and until then the server offers nothing. */
const SEGUNDA_LEITURA_MS = 600;

/** The requests that a therapist may take, kept fresh while their watch is `ligada`. */
export function usePedidosAbertos(ligada: boolean) {
  const userId = useAuth().user?.id;
  const [lista, setLista] = useState(LISTA_INICIAL);
  const leitura = useAsync(
    async (again) => {
      const carga = await lerPedidosAbertos(userId, again);
      const agora = horaCerta();
      setLista((anterior) => comACarga(anterior, carga, agora));
    },
    [userId],
  );

  const forcar = () => setLista((anterior) => ({ ...anterior, forcada: true }));
  // Whoever comes back has no finger on a card yet, and may have come for a new one.
  useAoReaparecer(forcar);

  const [estavaLigada, setEstavaLigada] = useState(false);
  if (ligada !== estavaLigada) {
    setEstavaLigada(ligada);
    if (ligada) forcar();
  }

  const reler = useEffectEvent(() => void leitura.revalidate());
  useEffect(() => {
    if (!ligada || SAMPLES) return;
    reler();
    const timer = setTimeout(() => reler(), SEGUNDA_LEITURA_MS);
    const sair = rereadOnBroadcast(TOPICO_DOS_PEDIDOS, EVENTO_DOS_PEDIDOS, () => reler());
    return () => {
      clearTimeout(timer);
      sair();
    };
  }, [ligada]);
  usePolling(leitura.revalidate, POLL_MS, { enabled: ligada });

  return {
    carga: lista.carga,
    mostrados: lista.mostrados,
    lidaEm: lista.lidaEm,
    novos: contarNovos(lista),
    falhou: leitura.error,
    aRefrescar: leitura.refreshing,
    mostrarNovos: () => setLista(comOsNovos),
    recarregar() {
      forcar();
      leitura.reload();
    },
    refrescar() {
      forcar();
      return leitura.refresh();
    },
  };
}
