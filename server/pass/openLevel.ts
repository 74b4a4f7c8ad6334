import type { PassePostRequest } from '@/pass/replies';
import { premiosDoDegrau } from '@/rules/pass/escada';
import { premiosDoNivel } from '@/rules/pass/estrada';
import { refuse } from '../kit/route';
import type { Sql } from '../kit/sql';
import { clientStanding, therapistStanding } from './standing';
import { issueVoucher, VOUCHERS_ACTIVE } from './vouchers';

/** Opens a level, or a client's step, that was reached and still waits. */
export async function openLevel(sql: Sql, userId: string, { nivel, papel }: PassePostRequest) {
  const { aberto, porAbrir } = await (papel ? clientStanding : therapistStanding)(sql, userId);
  if (!aberto || !porAbrir.includes(nivel)) refuse('naoPode', 409);

  // Of two requests at once, only one gets the row and the voucher.
  const opened = await sql.one`
    insert into passe_resgates (utilizador_id, papel, nivel) values (${userId}, ${papel ?? 'massagista'}, ${nivel})
    on conflict do nothing returning nivel`;
  if (!opened) refuse('naoPode', 409);

  const premios = papel ? premiosDoDegrau(nivel) : premiosDoNivel(nivel);
  const voucher = premios.find((premio) => premio.tipo === 'vale');
  const codigoDoVale = voucher ? await issueVoucher(sql, userId, voucher.centimos, 'passe') : null;
  return { nivel, premios, codigoDoVale, valeAtivo: VOUCHERS_ACTIVE };
}
