import type { Operacao } from '@/admin/dashboard/replies';
import { DEGRAUS, type Degrau } from '@/admin/kit/degraus';
import type { Sql } from '../kit/sql';

const NAMES: Record<Degrau, string> = {
  kyc: 'Identidade por fazer',
  expirado: 'Identidade expirada',
  certificado: 'Sem certificado',
  pagamento: 'Sem pagamentos',
  pronto: 'Prontos',
};

/** Every gate, in order, with the therapists who stand at it. */
export async function funnel(sql: Sql): Promise<Operacao['funil']> {
  const gates = await sql<{ degrau: Degrau; pessoas: number; diasDaMaisAntiga: number }>`
    select degrau, count(*)::integer as pessoas, current_date - min(created_at)::date as "diasDaMaisAntiga"
    from private.contas group by degrau`;
  return DEGRAUS.map((degrau) => ({
    degrau,
    nome: NAMES[degrau],
    pessoas: 0,
    diasDaMaisAntiga: 0,
    ...gates.find((gate) => gate.degrau === degrau),
  }));
}
