import { supabase } from '@/core/backend/supabase';
import { logFault } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import { getLocationPermission, lastKnownPosition } from '@/platform/location';
import { HOUR_MS } from '@/rules/time/units';

const INTERVALO_MS = HOUR_MS;

let ultimoPing = 0;

/** Tells the backend where the phone last was, at most once an hour. It never prompts and never wakes the GPS. */
export async function verificarPresenca(): Promise<void> {
  if (SAMPLES || Date.now() - ultimoPing < INTERVALO_MS) return;
  try {
    if (!(await getLocationPermission()).granted) return;
    const posicao = await lastKnownPosition();
    if (!posicao) return;
    ultimoPing = Date.now();
    await supabase.rpc('atualizar_presenca', { p_lat: posicao.lat, p_lng: posicao.lng });
  } catch (error) {
    // Background work: the next return to the foreground tries again.
    logFault('presenca', error);
  }
}
