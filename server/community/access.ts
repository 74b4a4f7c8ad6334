import { endpoint, hiddenRows, ownRows, publicRows } from '../kit/access';
import { BASE } from './writing';

export const access = [
  ...[
    'pulso_mensagens',
    'comunidade_topicos',
    'comunidade_respostas',
    'comunidade_votos',
    'comunidade_reacoes',
    'sondagens',
    'sondagem_votos',
    'artigos',
    'noticia_comentarios',
  ].map((table) => hiddenRows(table)),
  ownRows('pulso_sinos', 'cliente', {
    writes: 'insert(user_id, canal) delete',
    row: ({ client }) => ({ user_id: client.id, canal: 'global' }),
  }),

  publicRows('pulso_mensagens_publicas'),
  publicRows('comunidade_topicos_publicos'),
  publicRows('comunidade_respostas_publicas'),
  publicRows('sondagens_publicas'),
  publicRows('artigos_publicos'),
  publicRows('noticia_comentarios_publicos'),

  ...['artigos', 'aparencia'].map((name) => endpoint(`GET ${BASE}/${name}`, 'users')),
  ...['pulso', 'topicos', 'respostas', 'aceitar', 'votar', 'sondagem', 'artigos', 'acoes', 'aparencia'].map(
    (name) => endpoint(`POST ${BASE}/${name}`, 'users'),
  ),
];
