import { MOCK_PERGUNTA } from '@/community/forum/samples';

export const TOPICOS_DE_AMOSTRA = [
  MOCK_PERGUNTA,
  {
    id: 'mock-2',
    titulo: 'O que devo preparar em casa antes de uma massagem?',
    respostas_n: 0,
    resposta_aceite_id: null,
    autor_nome: 'Beatriz',
    autor_avatar: null,
    autor_moldura: null,
    papel: 'cliente',
    autor_da_casa: false,
    autor_cargo: null,
    anonimo: false,
  } as const,
];
