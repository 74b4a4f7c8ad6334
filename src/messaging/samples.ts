import { MOCK_USER } from '@/core/auth/mockSession';
import { PREVIEW_PAPEL } from '@/core/settings';
import { demoMarcacoesCliente } from '@/marketplace/demo/marcacoes';
import { INES } from '@/marketplace/demo/massagistas';
import { estadoDoPortao } from '@/rules/bookings/portao';
import { HOUR_MS } from '@/rules/time/units';
import { demoMarcacoes } from '@/therapist/bookings/list/samples';
import type { Message } from './records';

const MENSAGENS = [
  { sender_id: MOCK_USER.id, horas: 26, body: 'Olá, Inês! Fica então confirmado.' },
  {
    sender_id: INES.id,
    horas: 25,
    body: 'Combinado! Eu levo a marquesa e os lençóis, só preciso de uns dois metros de chão livre.',
  },
  { sender_id: MOCK_USER.id, horas: 3, body: 'Perfeito. Devo preparar alguma coisa?' },
];

const comoMassagista = () =>
  demoMarcacoes().rows.map((marcacao) => ({
    ...marcacao,
    massagista_id: MOCK_USER.id,
    massagista_nome: null,
    massagista_avatar: null,
  }));

/** The bookings with a conversation, on the side that the build shows. */
export const demoConversas = () =>
  (PREVIEW_PAPEL === 'massagista' ? comoMassagista() : demoMarcacoesCliente()).filter(
    ({ status, payment_status }) => !['antes', 'inativa'].includes(estadoDoPortao(status, payment_status)),
  );

/** A booking that only its own screen knows, as a flash one, is with the first of the client's therapists. */
export function demoConversa(id: string) {
  const marcacoes = [...demoMarcacoesCliente(), ...comoMassagista()];
  return marcacoes.find((marcacao) => marcacao.id === id) ?? demoConversas()[0] ?? null;
}

export function demoMensagens(id: string): Message[] {
  if (demoConversa(id)?.massagista_id !== INES.id) return [];
  return MENSAGENS.map(({ horas, ...mensagem }, index) => ({
    ...mensagem,
    id: `demo-msg-${index + 1}`,
    created_at: new Date(Date.now() - horas * HOUR_MS).toISOString(),
  }));
}
