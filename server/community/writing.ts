import type { z } from 'zod';
import { NAO_DEU } from '@/community/requests';
import { cabeEm, type LIMITES_DA_ESCRITA } from '@/rules/community/limites';
import { inTurn } from '../kit/inTurn';
import { type Caller, type Context, post, refuse } from '../kit/route';
import { identifier, type Sql } from '../kit/sql';

export const BASE = '/api/app/comunidade';

/** Every refusal is a full key of the app's catalogue. */
export const SIGNED_IN = {
  auth: 'user',
  codeField: 'erro',
  invalid: NAO_DEU,
  unauthorized: 'comunidade.erros.precisaSessao',
} as const;

export type Writer = Context & { user: Caller };

export const write = <Body>(
  name: string,
  body: z.ZodType<Body>,
  handle: (context: Writer & { body: Body }) => unknown,
) =>
  post(`${BASE}/${name}`, { ...SIGNED_IN, body }, async (context) => {
    await inTurn(context.sql, context.user.id);
    return handle(context);
  });

export function turnDown(reason: string, status = 400): never {
  refuse(`comunidade.erros.${reason}`, status);
}

export const notFound = () => turnDown('naoDeu', 404);

/** The text without surrounding blanks, when its length is right. */
export function fitting(limit: keyof typeof LIMITES_DA_ESCRITA, text: string, reason = 'naoDeu') {
  if (!cabeEm(limit, text)) turnDown(reason);
  return text.trim();
}

export async function isProfessional({ sql, user }: Writer) {
  const row = await sql.one<{ yes: boolean }>`select private.is_professional(${user.id}) as yes`;
  return row?.yes === true;
}

/** Chat rooms, topics and polls all call their restricted channel by the same name. */
export async function mustBeAllowedIn(canal: string, writer: Writer) {
  if (canal === 'profissional' && !(await isProfessional(writer))) turnDown('soVerificados', 403);
}

const PER_HOUR = {
  pulso_mensagens: 120,
  comunidade_topicos: 5,
  comunidade_respostas: 30,
  artigos: 3,
  noticia_comentarios: 30,
};

/** Adds a row by the caller, unless they have written too many of its kind in the last hour. */
export async function publish({ sql, user }: Writer, table: keyof typeof PER_HOUR, row: object) {
  const recent = await sql.query(
    `select from ${identifier(table)} where autor_id = $1 and created_at > now() - interval '1 hour'`,
    [user.id],
  );
  if (recent.length >= PER_HOUR[table] && !user.isHouse) turnDown('demasiadoDepressa', 429);
  return sql.insert(table, { ...row, autor_id: user.id });
}

/** Removes the row when it is there, and adds it when it is not. */
export async function toggle(sql: Sql, table: string, row: Record<string, string>) {
  const match = Object.keys(row).map((column, index) => `${identifier(column)} = $${index + 1}`);
  const text = `delete from ${identifier(table)} where ${match.join(' and ')} returning 1`;
  if ((await sql.query(text, Object.values(row))).length === 0) await sql.insert(table, row);
}
