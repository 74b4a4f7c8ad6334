import type { AdminCountsReply, Fila, Operacao } from '@/admin/dashboard/replies';
import { get } from '../kit/route';
import type { Sql } from '../kit/sql';
import { VOUCHERS_ACTIVE } from '../pass/vouchers';
import { funnel } from './funnel';
import { countedDays } from './visits';

const MIN_WORDS = 60;

async function queues(sql: Sql) {
  const rows = await sql<{ fila: Fila; n: number; dias: number }>`
    select fila, count(*)::integer as n, current_date - min(since)::date as dias
    from (
      select 'denuncias', created_at from reports where status = 'open'
      union all select 'certificados', created_at from certifications where status = 'pending'
      union all select 'penalizacoes', contested_at from massagista_ledger
        where contested_at is not null and resolution is null
      union all select 'feedback', created_at from feedback where status = 'novo'
    ) waiting (fila, since)
    group by fila`;

  const pendentes = { denuncias: 0, certificados: 0, penalizacoes: 0, feedback: 0 };
  const pendentesDesde: Operacao['pendentesDesde'] = {};
  for (const { fila, n, dias } of rows) {
    pendentes[fila] = n;
    pendentesDesde[fila] = dias;
  }
  return { pendentes, pendentesDesde };
}

async function figures(sql: Sql) {
  type Figures = Operacao['numeros'] & { totalUsers: number };
  const [row] = await sql<Figures>`
    select
      count(*) filter (where deleted_at is null and deactivated_at is null)::integer as "totalUsers",
      count(degrau)::integer as massagistas,
      count(*) filter (where degrau = 'pronto')::integer as prontos,
      (select count(*)::integer from massagistas_publicos) as "aAparecer",
      (select coalesce(sum(chegadas), 0)::integer from visitas where dia >= ${countedDays()[0]}::date) as chegadas14,
      (select min(dia)::text from visitas) as "chegadasDesde",
      (select count(*)::integer from bookings) as marcacoes,
      (select current_date - max(created_at)::date from bookings) as "diasDesdeUltimaMarcacao"
    from private.contas`;
  return row as Figures;
}

async function publicPages(sql: Sql): Promise<Operacao['paginas']> {
  const pages = await sql<{ slug: string; palavras: number }>`
    select slug, regexp_count(concat_ws(' ', headline, bio, experience), '[^[:space:]]+') as palavras
    from private.massagistas_alcancaveis order by palavras, slug`;
  const magros = pages.filter(({ palavras }) => palavras < MIN_WORDS);
  return { visiveis: pages.length, magros, minimoPalavras: MIN_WORDS };
}

export const readCounts = get(
  '/api/app/admin/counts',
  { auth: 'admin' },
  async ({ sql }): Promise<AdminCountsReply> => {
    const { pendentes, pendentesDesde } = await queues(sql);
    const { totalUsers, ...numeros } = await figures(sql);
    return {
      pendingCerts: pendentes.certificados,
      openReports: pendentes.denuncias,
      contestedPenalties: pendentes.penalizacoes,
      totalUsers,
      operacao: {
        pendentes,
        pendentesDesde,
        numeros,
        funil: await funnel(sql),
        paginas: await publicPages(sql),
        creditosLigados: VOUCHERS_ACTIVE,
      },
    };
  },
);
