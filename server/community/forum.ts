import { z } from 'zod';
import { CANAIS, TIPOS_DE_TOPICO } from '@/community/records';
import type {
  ComunidadeAceitarRequest,
  ComunidadeRespostasRequest,
  ComunidadeSondagemRequest,
  ComunidadeTopicosRequest,
  ComunidadeVotarRequest,
} from '@/community/requests';
import type { Sql } from '../kit/sql';
import { refuseContacts } from './moderation';
import { fitting, mustBeAllowedIn, notFound, publish, toggle, turnDown, write } from './writing';

type Topic = { id: string; canal: string; autor_id: string };
type Poll = { canal: string; opcoes: string[]; fechada: boolean };

const topic = z.toZod<ComunidadeTopicosRequest>()(
  z.object({
    canal: z.enum(CANAIS),
    tipo: z.enum(TIPOS_DE_TOPICO),
    titulo: z.string(),
    corpo: z.string(),
    anonimo: z.boolean(),
  }),
);
const answer = z.toZod<ComunidadeRespostasRequest>()(z.object({ topicoId: z.uuid(), corpo: z.string() }));
const mark = z.toZod<ComunidadeAceitarRequest>()(
  z.object({ topicoId: z.uuid(), respostaId: z.uuid().nullable() }),
);
const vote = z.toZod<ComunidadeVotarRequest>()(
  z.object({ alvoTipo: z.enum(['topico', 'resposta']), alvoId: z.uuid() }),
);
const choice = z.toZod<ComunidadeSondagemRequest>()(z.object({ sondagemId: z.uuid(), opcao: z.int() }));

const topicById = async (sql: Sql, id: string) =>
  (await sql.one<Topic>`select * from comunidade_topicos where id = ${id}`) ?? notFound();

const topicOfAnswer = async (sql: Sql, id: string) =>
  (await sql.one<Topic>`
    select t.* from comunidade_topicos t join comunidade_respostas r on r.topico_id = t.id
    where r.id = ${id}`) ?? notFound();

export const forumRoutes = [
  write('topicos', topic, async (context) => {
    const { canal, tipo, anonimo, ...typed } = context.body;
    if (tipo !== 'pergunta' && canal !== 'profissional') turnDown('soProfissional');
    if (anonimo && tipo !== 'desabafo') turnDown('naoDeu');
    await mustBeAllowedIn(canal, context);

    const titulo = fitting('titulo', typed.titulo, 'tituloCurto');
    const corpo = fitting('topico', typed.corpo, 'corpoCurto');
    refuseContacts(`${titulo}\n${corpo}`);
    const { id } = await publish(context, 'comunidade_topicos', { canal, tipo, anonimo, titulo, corpo });
    return { id };
  }),

  write('respostas', answer, async (context) => {
    const { id, canal } = await topicById(context.sql, context.body.topicoId);
    await mustBeAllowedIn(canal, context);

    const corpo = fitting('resposta', context.body.corpo);
    refuseContacts(corpo);
    await publish(context, 'comunidade_respostas', { topico_id: id, corpo });
  }),

  write('aceitar', mark, async ({ sql, user, body: { topicoId, respostaId } }) => {
    const { id, autor_id } = await topicById(sql, topicoId);
    if (autor_id !== user.id) turnDown('soQuemPerguntou', 403);
    if (respostaId && (await topicOfAnswer(sql, respostaId)).id !== id) notFound();
    await sql.update('comunidade_topicos', id, { resposta_aceite_id: respostaId });
  }),

  write('votar', vote, async (context) => {
    const { sql, user, body } = context;
    const { canal } = await (body.alvoTipo === 'topico' ? topicById : topicOfAnswer)(sql, body.alvoId);
    await mustBeAllowedIn(canal, context);
    await toggle(sql, 'comunidade_votos', { alvo_id: body.alvoId, user_id: user.id });
  }),

  write('sondagem', choice, async (context) => {
    const { sql, user, body } = context;
    const poll = await sql.one<Poll>`select * from sondagens where id = ${body.sondagemId}`;
    if (!poll) turnDown('sondagemNaoExiste', 404);
    await mustBeAllowedIn(poll.canal, context);
    if (poll.fechada) turnDown('sondagemFechada', 409);
    if (poll.opcoes[body.opcao] === undefined) turnDown('sondagemOpcao');
    await sql`
      insert into sondagem_votos (sondagem_id, user_id, opcao) values (${body.sondagemId}, ${user.id}, ${body.opcao})
      on conflict (sondagem_id, user_id) do update set opcao = excluded.opcao`;
  }),
];
