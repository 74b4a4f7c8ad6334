import { useState } from 'react';
import { logFault } from '@/core/failures';
import { usePolling } from '@/ui/activity/usePolling';
import { useAsync } from '@/ui/data/useAsync';
import { lerCarimbos } from '../checkin/api';
import { guardarBloqueio } from '../options/api';
import type { Message } from '../records';
import { abrirConversa, lerMensagens } from './api';
import { comALeitura } from './itens';

const POLL_MS = 4000;

/** Only the messages are kept fresh; the booking and the block stay as they were read at the opening. */
export function useConversa(bookingId: string, userId: string) {
  const abertura = useAsync(() => abrirConversa(bookingId, userId), [bookingId, userId]);
  const carimbos = useAsync(() => lerCarimbos(bookingId), [bookingId]);
  const [mensagens, setMensagens] = useState<Message[] | null>(null);
  const [leituraFalhou, setLeituraFalhou] = useState(false);

  const relerMensagens = () =>
    lerMensagens(bookingId).then(
      (lidas) => setMensagens((mostradas) => comALeitura(mostradas, lidas)),
      (error) => {
        logFault('conversa', error);
        setLeituraFalhou(true);
      },
    );
  usePolling(relerMensagens, POLL_MS, { immediate: true, always: true });

  function reabrir() {
    abertura.reload();
    carimbos.reload();
    setLeituraFalhou(false);
    void relerMensagens();
  }

  async function mudarBloqueio(bloqueado: boolean) {
    if (!abertura.data) return false;
    const guardado = await guardarBloqueio(
      { blocker_id: userId, blocked_id: abertura.data.outro.id },
      bloqueado,
    );
    if (guardado) abertura.mutate((aberta) => aberta && { ...aberta, bloqueado });
    return guardado;
  }

  return {
    abertura,
    carimbos,
    /** Null until a read has succeeded. */
    mensagens,
    aCarregar: abertura.loading || carimbos.loading || (!mensagens && !leituraFalhou),
    relerMensagens,
    reabrir,
    mudarBloqueio,
  };
}
