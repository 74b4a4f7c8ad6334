import type { Outcome } from '@/core/backend/outcome';
import { inicioDe } from '@/rules/bookings/inicio';
import { usePolling } from '@/ui/activity/usePolling';
import { useAsync } from '@/ui/data/useAsync';
import { lerCarimbos } from '../checkin/api';
import { guardarBloqueio } from '../options/api';
import { abrirConversa, lerMensagens, porMensagensEmDia } from './api';

const POLL_MS = 4000;
const POLL_DA_MARCACAO_MS = 15_000;

export function useConversa(bookingId: string, userId: string, agora: number) {
  const abertura = useAsync((again) => abrirConversa(bookingId, userId, again), [bookingId, userId]);
  const carimbos = useAsync(() => lerCarimbos(bookingId), [bookingId]);
  const mensagens = useAsync(() => lerMensagens(bookingId), [bookingId]);

  const relerMensagens = () => mensagens.catchUp((mostradas) => porMensagensEmDia(bookingId, mostradas));
  usePolling(relerMensagens, POLL_MS, { enabled: abertura.data !== null });

  // A session that is for now has an hour once it starts.
  const paraAgora = abertura.data !== null && inicioDe(abertura.data.resumo, agora).agora;
  usePolling(abertura.revalidate, POLL_DA_MARCACAO_MS, { enabled: paraAgora });

  function reabrir() {
    abertura.reload();
    carimbos.reload();
    mensagens.reload();
  }

  async function mudarBloqueio(bloqueado: boolean): Promise<Outcome> {
    if (!abertura.data) return 'failed';
    const desfecho = await guardarBloqueio(
      { blocker_id: userId, blocked_id: abertura.data.outro.id },
      bloqueado,
    );
    if (desfecho === 'done') abertura.mutate((aberta) => aberta && { ...aberta, bloqueado });
    return desfecho;
  }

  return {
    abertura,
    carimbos,
    /** Null until a read has succeeded. */
    mensagens: mensagens.data,
    aCarregar: abertura.loading || carimbos.loading || mensagens.loading,
    relerMensagens,
    reabrir,
    mudarBloqueio,
  };
}
