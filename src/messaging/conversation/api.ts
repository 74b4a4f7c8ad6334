import { eId } from '@/core/backend/eId';
import type { Intention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import { demoConversa } from '@/marketplace/demo/conversa';
import { lerBloqueio } from '../options/api';
import { type OutraParte, outraParte } from '../partes';
import type { Message, MessageSendReply, MessageSendRequest } from '../records';
import { comALeitura } from './itens';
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

function aberturaDaDemo(): AberturaDaConversa {
  const { other, meta, status, paymentStatus } = demoConversa();
  const resumo: ResumoDaMarcacao = {
    service: meta.service,
    starts_at: meta.startsAt,
    status,
    payment_status: paymentStatus,
    location: 'casa-cliente',
    duration_min: 60,
  };
  return { resumo, outro: { id: other.id, nome: other.nome ?? '—' }, souMassagista: false, bloqueado: false };
}

/** Null when the user has no such booking. */
export async function abrirConversa(bookingId: string, userId: string): Promise<AberturaDaConversa | null> {
  if (DEMO) return aberturaDaDemo();
  if (!eId(bookingId)) return null;
  const { data: detalhe } = await supabase
    .from('bookings_detalhe')
    .select(COLUNAS)
    .eq('id', bookingId)
    .maybeSingle()
    .throwOnError();
  if (!detalhe) return null;

  const outro = outraParte(detalhe, userId);
  return {
    resumo: detalhe,
    outro,
    souMassagista: detalhe.massagista_id === userId,
    bloqueado: await lerBloqueio({ blocker_id: userId, blocked_id: outro.id }),
  };
}

const mensagensDe = (bookingId: string) =>
  supabase.from('messages').select('id, sender_id, body, created_at').eq('booking_id', bookingId);

export async function lerMensagens(bookingId: string): Promise<Message[]> {
  if (DEMO) return demoConversa().msgs;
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
  return comALeitura(mostradas, [...mostradas.slice(0, desde), ...ultimas]);
}

/** A refusal's code is a whole message key. */
export function enviarMensagem(intention: Intention, request: MessageSendRequest): Promise<MessageSendReply> {
  return postJson('/api/app/message/send', intention, request);
}
