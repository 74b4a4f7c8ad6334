import type { Outcome } from '@/core/backend/outcome';
import { hapticSelection } from '@/platform/haptics';
import type { PulsoSala } from '@/rules/community/salas';
import { useAsync } from '@/ui/data/useAsync';
import { useParticipante } from '../kit/useParticipante';
import { guardarSino, lerSinos } from './api';

/** The rooms that notify the signed-in user. */
export function useSinos() {
  const userId = useParticipante();
  const { data: salas, mutate } = useAsync<PulsoSala[]>(async () => (userId ? lerSinos() : []), [userId]);

  const temSino = (sala: PulsoSala) => salas?.includes(sala) ?? false;

  async function alternar(canal: PulsoSala): Promise<Outcome> {
    if (!userId) return 'failed';
    const ligar = !temSino(canal);
    // Only this room: others may have been switched while the write was on its way.
    const mostrar = (ligado: boolean) =>
      mutate((antes) => [...antes.filter((sala) => sala !== canal), ...(ligado ? [canal] : [])]);

    mostrar(ligar);
    hapticSelection();
    const desfecho = await guardarSino({ user_id: userId, canal }, ligar);
    // Also after a success: a read may have overtaken the write.
    mostrar((desfecho === 'done') === ligar);
    return desfecho;
  }

  return { pronto: salas !== null, temSino, alternar };
}
