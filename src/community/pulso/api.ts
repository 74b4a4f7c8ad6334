/*
 * Reads and writes the chat's data: messages and bells straight from the database, sending through
 * the app's own endpoint. In sample mode the reads are answered locally and a bell change reports
 * success without storing anything.
 */
import type { Intention } from '@/core/backend/intentions';
import { gone, type Outcome, outcomeOf } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { SAMPLES } from '@/core/settings';
import { JANELA_DO_CHAT, type PulsoSala } from '@/rules/community/salas';
import type { PulsoMensagemPublica, PulsoSino } from '../records';
import type { ComunidadePulsoReply, ComunidadePulsoRequest } from '../requests';
import { MOCK_PULSO } from './samples';

/** Newest first. */
export async function lerMensagensDaSala(sala: PulsoSala): Promise<PulsoMensagemPublica[]> {
  // The filter makes a new array, so reversing it leaves the shared samples in their order.
  if (SAMPLES) return MOCK_PULSO.filter(({ canal }) => canal === sala).reverse();
  // Descending order with a limit keeps the latest messages, not the first ones. A failed query
  // rejects, so it can't pass for an empty room.
  const { data } = await supabase
    .from('pulso_mensagens_publicas')
    .select()
    .eq('canal', sala)
    .order('created_at', { ascending: false })
    .limit(JANELA_DO_CHAT)
    .throwOnError();
  return data;
}

export const enviarParaASala = (
  intencao: Intention,
  pedido: ComunidadePulsoRequest,
): Promise<ComunidadePulsoReply> => postJson('/api/app/comunidade/pulso', intencao, pedido);

/** The row rules leave only the user's own. */
export async function lerSinos(): Promise<PulsoSino['canal'][]> {
  if (SAMPLES) return [];
  const { data } = await supabase.from('pulso_sinos').select('canal').throwOnError();
  return data.map(({ canal }) => canal);
}

export async function guardarSino(sino: PulsoSino, ligado: boolean): Promise<Outcome> {
  if (SAMPLES) return 'done';
  const sinos = supabase.from('pulso_sinos');
  // Looks up the very row being written, so each write goes to outcomeOf with a way to check it:
  // present after turning on, gone after turning off. An absent row reads as null, not as an
  // error.
  const lido = () => sinos.select('canal').match(sino).maybeSingle();
  return ligado ? outcomeOf(sinos.insert(sino), lido) : outcomeOf(sinos.delete().match(sino), gone(lido));
}
