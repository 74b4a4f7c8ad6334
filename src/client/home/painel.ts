import { type AvaliacaoDoCliente, clientTrust } from '@/rules/client/clientTrust';
import { compareText } from '@/rules/intl';
import type { BookingDetalhe } from '@/rules/records/booking';
import type { Row } from '@/rules/records/database';
import { diasEntre, ymdLocal } from '@/rules/time/calendario';
import { ymdDaSessao } from '@/rules/time/relogio';

const MAXIMO_DE_RECENTES = 8;

type ComMassagista = 'starts_at' | 'status' | 'massagista_nome' | 'massagista_avatar';
export type SessaoSeguinte = Pick<BookingDetalhe, ComMassagista | 'service' | 'duration_min'>;
export type MarcacaoDoPainel = Pick<
  BookingDetalhe,
  ComMassagista | 'massagista_id' | 'payment_status' | 'viewer_reviewed'
>;
export type PerfilDoPainel = Row<
  'profiles',
  'full_name' | 'avatar_url' | 'declared_gender' | 'name_confirmed_at' | 'created_at'
>;

/** The rows of the panel's four reads. */
export type Leituras = {
  perfis: PerfilDoPainel[];
  proximas: SessaoSeguinte[];
  marcacoes: MarcacaoDoPainel[];
  avaliacoes: AvaliacaoDoCliente[];
};

export type MassagistaRecente = { id: string; nome: string | null; avatar: string | null };

export type DadosDoPainel = ReturnType<typeof montarPainel>;

function recentesDe(marcacoes: readonly MarcacaoDoPainel[]): MassagistaRecente[] {
  const recentes = new Map<string, MassagistaRecente>();
  const concluidas = marcacoes
    .filter(({ status }) => status === 'completed')
    .sort((a, b) => compareText(b.starts_at, a.starts_at));
  for (const { massagista_id: id, massagista_nome: nome, massagista_avatar: avatar } of concluidas) {
    if (id && !recentes.has(id)) recentes.set(id, { id, nome, avatar });
  }
  return [...recentes.values()].slice(0, MAXIMO_DE_RECENTES);
}

export function montarPainel({ perfis: [perfil], proximas, marcacoes, avaliacoes }: Leituras) {
  const contar = (conta: (marcacao: MarcacaoDoPainel) => boolean) => marcacoes.filter(conta).length;

  return {
    nome: perfil?.full_name ?? null,
    avatar: perfil?.avatar_url ?? null,
    generoDeclarado: perfil?.declared_gender ?? null,
    nomeConfirmado: !!perfil?.name_confirmed_at,
    membroDesde: perfil?.created_at ?? null,
    confiancaGanha: clientTrust(avaliacoes).earned,
    recebidas: contar((m) => m.status === 'completed' && ['paid', 'released'].includes(m.payment_status)),
    proxima: proximas[0] ?? null,
    porPagar: contar((m) => m.status === 'accepted' && m.payment_status === 'none'),
    porAvaliar: contar((m) => m.payment_status === 'released' && !m.viewer_reviewed),
    recentes: recentesDe(marcacoes),
  };
}

/** Whole days from the device's date to the session's own calendar day. */
export function diasAteASessao(startsAt: string, agora: Date): number {
  return diasEntre(ymdLocal(agora), ymdDaSessao(startsAt));
}
