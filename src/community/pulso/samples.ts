import type { PulsoMensagemPublica } from '../records';
import { AUTOR_DA_CASA, AUTORA_CLIENTE, AUTORA_MASSAGISTA } from '../samples';

const DE_OUTREM = { canal: 'pt', da_casa: false, sou_o_autor: false } as const;

/** Oldest first. */
export const MOCK_PULSO: PulsoMensagemPublica[] = [
  {
    ...AUTORA_CLIENTE,
    ...DE_OUTREM,
    id: 'p1',
    corpo: 'Quem trabalha em Setúbal ao fim da tarde?',
    created_at: '2026-09-06T09:12:00Z',
    reacoes: { boa: 2 },
    minhas_reacoes: [],
  },
  {
    ...AUTORA_MASSAGISTA,
    ...DE_OUTREM,
    id: 'p2',
    corpo: 'Eu! Hoje tenho uma janela livre a partir das 18:30.',
    created_at: '2026-09-06T09:15:00Z',
    reacoes: { lotus: 3, calma: 1 },
    minhas_reacoes: ['calma'],
  },
  {
    ...AUTOR_DA_CASA,
    id: 'p3',
    canal: 'pt',
    da_casa: true,
    sou_o_autor: true,
    corpo: 'Bem-vindos à sala. Fiquem à vontade.',
    created_at: '2026-09-06T09:20:00Z',
    reacoes: {},
    minhas_reacoes: [],
  },
];
