import { supabase } from '@/core/backend/supabase';
import { SAMPLES } from '@/core/settings';
import type { PulsoCanal, PulsoSala } from '@/rules/community/salas';

export type MensagensPorSala = Partial<Record<PulsoSala, number>>;

export async function lerMensagensPorSala(): Promise<MensagensPorSala> {
  if (SAMPLES) return { pt: 3 };
  const { data } = await supabase.from('pulso_canais').select('canal, mensagens_n').throwOnError();
  return Object.fromEntries(data.map(({ canal, mensagens_n }: PulsoCanal) => [canal, mensagens_n]));
}
