import { settings } from '@/core/settings';
import { EVENTO_DOS_PEDIDOS, TOPICO_DOS_PEDIDOS } from './records';

type FlashBroadcast = { messages: [{ topic: string; event: string; payload: { zone: string } }] };

/** Has the therapists on watch reload. Never rejects: a lost broadcast only leaves them to their poll. */
export async function broadcastFlashUpdate(zone = ''): Promise<void> {
  const { supabaseUrl, supabaseKey } = settings;
  await fetch(`${supabaseUrl}/realtime/v1/api/broadcast`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      apikey: supabaseKey,
      Authorization: `Bearer ${supabaseKey}`,
    },
    body: JSON.stringify({
      messages: [{ topic: TOPICO_DOS_PEDIDOS, event: EVENTO_DOS_PEDIDOS, payload: { zone } }],
    } satisfies FlashBroadcast),
  }).catch(() => {});
}
