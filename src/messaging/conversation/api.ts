import { eId } from '@/core/backend/eId';
import type { Intention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { type Again, part } from '@/core/failures';
import { DEMO } from '@/core/settings';
import { lerBloqueio } from '../options/api';
import { type OutraParte, outraParte } from '../partes';
import type { Message, MessageSendReply, MessageSendRequest } from '../records';
import { demoConversa, demoMensagens } from '../samples';
import type { ResumoDaMarcacao } from './resumo';

export type AberturaDaConversa = {
  resumo: ResumoDaMarcacao;
  outro: OutraParte;
  souMassagista: boolean;
  bloqueado: boolean;
};

const ULTIMAS_MENSAGENS = 20;
const COLUNAS =
  'massagista_id, cliente_id, massagista_nome, cliente_nome, service, starts_at, status, payment_status, location, duration_min, release_requested_at, created_at, kind, resposta_ate';

async function lerMarcacao(id: string) {
  if (DEMO) return demoConversa(id);
  if (!eId(id)) return null;
  const detalhe = supabase.from('bookings_detalhe').select(COLUNAS).eq('id', id);
  return (await detalhe.maybeSingle().throwOnError()).data;
}

/** Null when the user has no such booking. */
export async function abrirConversa(
  bookingId: string,
  userId: string,
  again: Again,
): Promise<AberturaDaConversa | null> {
  const detalhe = await lerMarcacao(bookingId);
  if (!detalhe) return null;

  const outro = outraParte(detalhe, userId);
  const bloqueio = lerBloqueio({ blocker_id: userId, blocked_id: outro.id });
  return {
    resumo: detalhe,
    outro,
    souMassagista: detalhe.massagista_id === userId,
    // An unknown block counts as none: the server enforces it anyway.
    bloqueado: await part(again, 'bloqueado', bloqueio, false),
  };
}

const mensagensDe = (bookingId: string) =>
  supabase.from('messages').select('id, sender_id, body, created_at').eq('booking_id', bookingId);

export async function lerMensagens(bookingId: string): Promise<Message[]> {
  if (DEMO) return demoMensagens(bookingId);
  return readAll(mensagensDe(bookingId).order('created_at'), 'id');
}

/** Reads only the latest messages, unless so many have come that those do not reach back to the shown ones. */
export async function porMensagensEmDia(bookingId: string, mostradas: Message[]): Promise<Message[]> {
  if (DEMO) return mostradas;
  const { data } = await mensagensDe(bookingId)
    .order('created_at', { ascending: false })
    .order('id', { ascending: false })
    .limit(ULTIMAS_MENSAGENS)
    .throwOnError();
  const ultimas = data.reverse();
  const desde =
    ultimas.length < ULTIMAS_MENSAGENS ? 0 : mostradas.findIndex(({ id }) => id === ultimas[0]?.id);
  if (desde < 0) return lerMensagens(bookingId);
  return [...mostradas.slice(0, desde), ...ultimas];
}

/** A refusal's code is a whole message key. */
export function enviarMensagem(intention: Intention, request: MessageSendRequest): Promise<MessageSendReply> {
  return postJson('/api/app/message/send', intention, request);
}
