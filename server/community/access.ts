import { MOLDURA_OMISSAO } from '@/rules/pass/molduras';
import { PELE_OMISSAO } from '@/rules/pass/peles';
import { endpoint, hiddenRows, ownRows, publicRows, type Scene } from '../kit/access';
import type { Sql } from '../kit/sql';
import { BASE } from './writing';

const TOPIC = { titulo: 'Uma pergunta', corpo: 'Com o seu contexto.' };
const ask = ({ client }: Scene, sql: Sql) =>
  sql.insert('comunidade_topicos', { ...TOPIC, canal: 'aberta', tipo: 'pergunta', autor_id: client.id });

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
  endpoint(`POST ${BASE}/pulso`, 'users', () => ({ canal: 'da', corpo: 'Olá' })),
  endpoint(`POST ${BASE}/topicos`, 'users', () => ({
    canal: 'aberta',
    tipo: 'pergunta',
    ...TOPIC,
    anonimo: false,
  })),
  endpoint(`POST ${BASE}/respostas`, 'users', async (scene, sql) => ({
    topicoId: (await ask(scene, sql)).id,
    corpo: 'Sim.',
  })),
  endpoint(`POST ${BASE}/aceitar`, 'users', async (scene, sql) => {
    const topicoId = (await ask(scene, sql)).id;
    const answer = { topico_id: topicoId, autor_id: scene.therapist.id, corpo: 'Sim.' };
    return { topicoId, respostaId: (await sql.insert('comunidade_respostas', answer)).id };
  }),
  endpoint(`POST ${BASE}/votar`, 'users', async (scene, sql) => ({
    alvoTipo: 'topico',
    alvoId: (await ask(scene, sql)).id,
  })),
  endpoint(`POST ${BASE}/sondagem`, 'users', async (_, sql) => {
    const poll = { canal: 'aberta', pergunta: '?', opcoes: ['a', 'b'], publicada_at: '2020-01-01' };
    return { sondagemId: (await sql.insert('sondagens', poll)).id, opcao: 1 };
  }),
  endpoint(
    `POST ${BASE}/artigos`,
    'users',
    () => ({
      titulo: 'Óleos e mãos',
      resumo: null,
      corpo: 'Devagar. '.repeat(50),
      capaUrl: null,
      categoria: null,
    }),
    'massagista',
  ),
  endpoint(`POST ${BASE}/acoes`, 'users', async ({ therapist }, sql) => {
    const message = { canal: 'da', corpo: 'Olá', autor_id: therapist.id };
    const { id } = await sql.insert('pulso_mensagens', message);
    return { acao: 'reagir', alvoTipo: 'mensagem', alvoId: id, emote: 'flor' };
  }),
  endpoint(`POST ${BASE}/aparencia`, 'users', () => ({ moldura: MOLDURA_OMISSAO, pele: PELE_OMISSAO })),
];
