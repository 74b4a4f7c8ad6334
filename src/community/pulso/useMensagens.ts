import { useEffect } from 'react';
import { rereadOnBroadcast } from '@/core/backend/rereadOnBroadcast';
import { SAMPLES } from '@/core/settings';
import { EVENTO_DE_MENSAGEM, type PulsoSala, topicoDaSala } from '@/rules/community/salas';
import { usePolling } from '@/ui/activity/usePolling';
import { useAsync } from '@/ui/data/useAsync';
import { lerMensagensDaSala } from './api';

/** Catches up on a broadcast that was missed. */
const RELER_MS = 20_000;

/** A room's messages, kept live. */
export function useMensagens(sala: PulsoSala) {
  const mensagens = useAsync(() => lerMensagensDaSala(sala), [sala]);
  const { revalidate } = mensagens;

  usePolling(revalidate, RELER_MS, { enabled: !SAMPLES });
  useEffect(() => {
    if (SAMPLES) return;
    return rereadOnBroadcast(topicoDaSala(sala), EVENTO_DE_MENSAGEM, revalidate);
  }, [sala, revalidate]);

  return mensagens;
}
