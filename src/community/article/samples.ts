import { MOCK_ARTIGOS } from '../articles/samples';
import type { ArtigoPublico, NoticiaComentarioPublico } from '../records';
import { AUTORA_CLIENTE, AUTORA_MASSAGISTA, BOAS_VINDAS } from '../samples';

export const MOCK_ARTIGO: ArtigoPublico = {
  ...AUTORA_MASSAGISTA,
  ...BOAS_VINDAS,
  id: 'mock-artigo',
  categoria: null,
  autor_da_casa: false,
};

const COMENTARIO = { noticia_id: MOCK_ARTIGO.id, editado_at: null, minhas_reacoes: [] };

export const MOCK_COMENTARIOS: NoticiaComentarioPublico[] = [
  {
    ...AUTORA_MASSAGISTA,
    ...COMENTARIO,
    id: 'c1',
    corpo: 'Digam-me sobre o que gostavam de ler a seguir.',
    created_at: '2026-08-25T09:00:00Z',
    responde_a: null,
    meu: false,
    reacoes: { flor: 2 },
  },
  {
    ...AUTORA_CLIENTE,
    ...COMENTARIO,
    id: 'c2',
    corpo: 'Sobre dores de pescoço, por favor!',
    created_at: '2026-08-25T09:30:00Z',
    responde_a: 'c1',
    meu: true,
    reacoes: {},
  },
];

export function artigoDeAmostra(slug: string) {
  const porComentar = MOCK_ARTIGOS.find((artigo) => artigo.slug === slug);
  return porComentar
    ? { artigo: porComentar, comentarios: [] }
    : { artigo: MOCK_ARTIGO, comentarios: MOCK_COMENTARIOS };
}
