import type { SondagemPublica } from '../records';
import { AUTOR_DA_CASA, AUTORA_CLIENTE, AUTORA_MASSAGISTA, BOAS_VINDAS } from '../samples';
import { type ItemDoFeed, paraOFeed } from './feed';

const POR_RESPONDER = { autor_da_casa: false, respostas_n: 0, resposta_aceite_id: null };

export const MOCK_PERGUNTA = {
  ...AUTOR_DA_CASA,
  id: 'mock-1',
  canal: 'aberta',
  tipo: 'pergunta',
  titulo: 'Quanto tempo demora a verificação de identidade?',
  autor_da_casa: true,
  anonimo: false,
  respostas_n: 1,
  resposta_aceite_id: 'r1',
  votos_n: 5,
  ultima_atividade_at: '2026-08-25T10:00:00Z',
} as const;

export const MOCK_DICA = {
  ...AUTORA_MASSAGISTA,
  ...POR_RESPONDER,
  id: 'mock-2',
  canal: 'profissional',
  tipo: 'dica',
  titulo: 'Ao domicílio, leva sempre um lençol a mais',
  corpo: 'Há sempre óleo que pinga, e a pessoa fica mais à vontade quando vê que pensaste nisso.',
  anonimo: false,
  votos_n: 12,
  ultima_atividade_at: '2026-08-24T09:00:00Z',
} as const;

export const MOCK_DESABAFO = {
  ...AUTORA_CLIENTE,
  ...POR_RESPONDER,
  id: 'mock-3',
  canal: 'aberta',
  tipo: 'desabafo',
  titulo: 'Adormeci a meio da sessão e morri de vergonha',
  corpo: 'Acordei com o meu próprio ressonar. Acontece a mais alguém?',
  anonimo: true,
  votos_n: 3,
  ultima_atividade_at: '2026-08-23T18:00:00Z',
} as const;

export const MOCK_FEED: ItemDoFeed[] = [
  paraOFeed(MOCK_PERGUNTA),
  { ...BOAS_VINDAS, tipo: 'noticia', quando: Date.parse(BOAS_VINDAS.publicada_at) },
  paraOFeed(MOCK_DICA),
  paraOFeed(MOCK_DESABAFO),
];

export const MOCK_SONDAGEM: SondagemPublica = {
  id: 'mock-sondagem',
  canal: 'aberta',
  pergunta: 'O que te faz escolher um massagista?',
  opcoes: ['A formação', 'As avaliações', 'O preço', 'Estar perto'],
  votos: [9, 14, 5, 3],
  votos_total: 31,
  meu_voto: null,
  fechada: false,
};
