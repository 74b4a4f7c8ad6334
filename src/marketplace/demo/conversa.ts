import { MOCK_USER } from '@/core/auth/mockSession';
import { HOUR_MS } from '@/rules/time/units';
import { INES } from './massagistas';

const MENSAGENS = [
  { sender_id: MOCK_USER.id, horas: -26, body: 'Olá, Inês! Fica então confirmado para depois de amanhã.' },
  {
    sender_id: INES.id,
    horas: -25,
    body: 'Combinado! Eu levo a marquesa e os lençóis, só preciso de uns dois metros de chão livre.',
  },
  { sender_id: MOCK_USER.id, horas: -3, body: 'Perfeito. Devo preparar alguma coisa?' },
];

const daquiAHoras = (horas: number) => new Date(Date.now() + horas * HOUR_MS).toISOString();

export function demoConversa() {
  return {
    other: { id: INES.id, nome: INES.full_name },
    meta: { service: 'relaxamento' as const, startsAt: daquiAHoras(36) },
    podeCheckin: true,
    status: 'accepted' as const,
    paymentStatus: 'paid' as const,
    carimbos: [],
    msgs: MENSAGENS.map(({ horas, ...mensagem }, index) => ({
      ...mensagem,
      id: `demo-msg-${index + 1}`,
      created_at: daquiAHoras(horas),
    })),
  };
}

export function demoRelampago() {
  return {
    therapistName: INES.full_name,
    posTerapeuta: { lat: 37.1377, lng: -8.0176 },
    posCliente: { lat: 37.0693, lng: -8.1009 },
    atualizadoEm: new Date().toISOString(),
    consentimento: true,
  };
}
