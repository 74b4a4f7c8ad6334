import { MOCK_USER } from '@/core/auth/mockSession';
import { MOCK_DESABAFO, MOCK_DICA, MOCK_PERGUNTA } from '../forum/samples';
import { AUTOR_DA_CASA, AUTORA_MASSAGISTA } from '../samples';
import type { DadosDoTopico } from './respostas';

const MINHA = { autor_id: MOCK_USER.id, sou_o_autor: true };
const RESPOSTA = { topico_id: MOCK_PERGUNTA.id, anonimo: false };

export const MOCK_TOPICO: DadosDoTopico = {
  podeResponder: true,
  topico: {
    ...MOCK_PERGUNTA,
    ...MINHA,
    corpo: 'Fazem-nos esta pergunta muitas vezes. Contem como foi convosco, para quem está agora a começar.',
    created_at: '2026-08-25T10:00:00Z',
    ja_votei: null,
  },
  respostas: [
    {
      ...AUTOR_DA_CASA,
      ...RESPOSTA,
      ...MINHA,
      id: 'r1',
      da_casa: true,
      corpo: 'Quase sempre poucos minutos. Basta o documento e uma fotografia com boa luz.',
      created_at: '2026-08-25T11:00:00Z',
      votos_n: 6,
      ja_votei: true,
    },
    {
      ...AUTORA_MASSAGISTA,
      ...RESPOSTA,
      id: 'r2',
      autor_id: '00000000-0000-4000-8000-0000000000b2',
      sou_o_autor: false,
      da_casa: false,
      corpo: 'A minha ficou pronta antes de o chá arrefecer.',
      created_at: '2026-08-25T12:00:00Z',
      votos_n: 9,
      ja_votei: null,
    },
  ],
};

export function topicoDeAmostra(id: string): DadosDoTopico {
  const porResponder = [MOCK_DICA, MOCK_DESABAFO].find((topico) => topico.id === id);
  if (!porResponder) return MOCK_TOPICO;
  const topico = {
    ...MOCK_TOPICO.topico,
    ...porResponder,
    autor_id: null,
    sou_o_autor: false,
    created_at: porResponder.ultima_atividade_at,
  };
  return { topico, respostas: [], podeResponder: true };
}
