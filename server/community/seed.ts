import { daysAgo, hoursAgo, minutesAgo } from '../kit/dates';
import { seedId } from '../kit/people';
import { cycle, type Seed } from '../kit/seed';
import type { Sql } from '../kit/sql';
import { THERAPISTS } from '../marketplace/samples/people';
import { ARTICLES } from './samples/articles';
import { type Line, LOOKS, ROOMS } from './samples/rooms';
import { POLLS, TOPICS } from './samples/topics';

/** Those who vote and react. The therapists that one signs in as have yet to. */
const crowd = (size: number) =>
  Array.from({ length: size }, (_, index) => cycle(THERAPISTS.slice(2), index).id);

const addVotes = (sql: Sql, alvo_id: string, votes: number) =>
  sql.insertAll(
    'comunidade_votos',
    crowd(votes).map((user_id) => ({ alvo_id, user_id })),
  );

async function addLine(sql: Sql, table: string, [by, corpo, reactions = {}]: Line, more: object) {
  const { id } = await sql.insert(table, { autor_id: seedId(by), corpo, ...more });
  await sql.insertAll(
    'comunidade_reacoes',
    Object.entries(reactions).flatMap(([emote, n]) =>
      crowd(n).map((user_id) => ({ alvo_id: id, user_id, emote })),
    ),
  );
  return id;
}

async function seedRooms(sql: Sql) {
  for (const [room, [canal, lines]] of Object.entries(ROOMS).entries()) {
    for (const [index, line] of lines.entries()) {
      await addLine(sql, 'pulso_mensagens', line, {
        canal,
        // The landing page quotes the newest of all, which is thus the first room's last.
        created_at: minutesAgo((lines.length - index) * 13 + room),
      });
    }
  }
}

async function seedForum(sql: Sql) {
  for (const [index, { by, votes, answers, solved, ...topic }] of TOPICS.entries()) {
    const idleHours = 1 + index * index * 2;
    const { id } = await sql.insert('comunidade_topicos', {
      ...topic,
      anonimo: topic.tipo === 'desabafo',
      autor_id: seedId(by),
      created_at: hoursAgo(idleHours + answers.length),
      ultima_atividade_at: hoursAgo(idleHours),
    });
    await addVotes(sql, id, votes);

    for (const [place, [author, corpo, answerVotes]] of answers.entries()) {
      const answer = await sql.insert('comunidade_respostas', {
        topico_id: id,
        corpo,
        autor_id: seedId(author),
        created_at: hoursAgo(idleHours + answers.length - place - 1),
      });
      await addVotes(sql, answer.id, answerVotes);
      if (solved && place === 0)
        await sql.update('comunidade_topicos', id, { resposta_aceite_id: answer.id });
    }
  }
}

async function seedPolls(sql: Sql) {
  for (const { options, ...poll } of POLLS) {
    const { id } = await sql.insert('sondagens', {
      ...poll,
      opcoes: Object.keys(options),
      publicada_at: daysAgo(3),
    });
    const choices = Object.values(options).flatMap((votes, opcao) => Array<number>(votes).fill(opcao));
    await sql.insertAll(
      'sondagem_votos',
      crowd(choices.length).map((user_id, index) => ({ sondagem_id: id, user_id, opcao: choices[index] })),
    );
  }
}

async function seedArticles(sql: Sql) {
  for (const [index, { by, blocks, threads, ...article }] of ARTICLES.entries()) {
    const { id } = await sql.insert('artigos', {
      ...article,
      autor_id: seedId(by),
      corpo: blocks.join('\n\n'),
      created_at: daysAgo(2 + index * 6),
    });
    let hours = 30;
    for (const thread of threads) {
      let responde_a: string | undefined;
      for (const line of thread) {
        hours -= 4;
        const commentId = await addLine(sql, 'noticia_comentarios', line, {
          noticia_id: id,
          responde_a,
          created_at: hoursAgo(hours),
        });
        responde_a ??= commentId;
      }
    }
  }
}

export const seed: Seed = {
  order: 40,
  async run({ sql }) {
    for (const [handle, [moldura, pele]] of Object.entries(LOOKS)) {
      await sql.update('profiles', seedId(handle), { moldura, pele });
    }
    await sql`update profiles set cargo = coalesce(cargo, 'Equipa') where conta_da_casa`;
    await seedRooms(sql);
    await seedForum(sql);
    await seedPolls(sql);
    await seedArticles(sql);
  },
};
