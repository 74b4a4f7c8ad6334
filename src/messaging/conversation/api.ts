import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import { demoConversa } from '@/marketplace/demo/conversa';
import { lerBloqueio } from '../options/api';
import { type OutraParte, outraParte } from '../partes';
import type { Message, MessageSendReply, MessageSendRequest } from '../records';
import type { ResumoDaMarcacao } from './resumo';

export type AberturaDaConversa = {
  resumo: ResumoDaMarcacao;
  outro: OutraParte;
  souMassagista: boolean;
  bloqueado: boolean;
};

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

export async function lerMensagens(bookingId: string): Promise<Message[]> {
  if (DEMO) return demoConversa().msgs;
  const { data } = await supabase
    .from('messages')
    .select('id, sender_id, body, created_at')
    .eq('booking_id', bookingId)
    .order('created_at')
    .throwOnError();
  return data;
}

/** A refusal's code is a whole message key. */
export function enviarMensagem(request: MessageSendRequest): Promise<MessageSendReply> {
  return postJson('/api/app/message/send', request);
}
