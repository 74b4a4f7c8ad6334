import type { Outcome } from '@/core/backend/outcome';
import { usePolling } from '@/ui/activity/usePolling';
import { useAsync } from '@/ui/data/useAsync';
import { lerCarimbos } from '../checkin/api';
import { guardarBloqueio } from '../options/api';
import { abrirConversa, lerMensagens, porMensagensEmDia } from './api';

const POLL_MS = 4000;

/** Only the messages are polled. */
export function useConversa(bookingId: string, userId: string) {
  const abertura = useAsync(() => abrirConversa(bookingId, userId), [bookingId, userId]);
  const carimbos = useAsync(() => lerCarimbos(bookingId), [bookingId]);
  const mensagens = useAsync(() => lerMensagens(bookingId), [bookingId]);

  const relerMensagens = () => mensagens.catchUp((mostradas) => porMensagensEmDia(bookingId, mostradas));
  usePolling(relerMensagens, POLL_MS, { always: true, enabled: abertura.data !== null });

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
