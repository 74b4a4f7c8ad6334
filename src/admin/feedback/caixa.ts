import { contar, juntar } from '../kit/texto';
import type { AdminFeedbackItem, AdminFeedbackReply, FeedbackStatus, Totais } from './replies';

const TOTAL_DE = { novo: 'porResolver', resolvido: 'resolvidos', visto: 'arquivados' } as const;
const PLATAFORMAS: Record<string, string> = { native: 'app', web: 'site' };

export type RelatoMostrado = AdminFeedbackItem & { status: FeedbackStatus };

const normalizar = (status: string): FeedbackStatus =>
  status === 'resolvido' || status === 'visto' ? status : 'novo';

/** The inbox as it stands once the changes made on this screen are laid over the server's. */
export function caixaDeFeedback(
  { items, totais: doServidor }: AdminFeedbackReply,
  locais: Record<string, FeedbackStatus>,
) {
  const totais: Totais = { porResolver: 0, resolvidos: 0, arquivados: 0, ...doServidor };
  const novos: RelatoMostrado[] = [];
  const tratados: RelatoMostrado[] = [];

  for (const item of items) {
    const antes = normalizar(item.status);
    const status = locais[item.id] ?? antes;
    (status === 'novo' ? novos : tratados).push({ ...item, status });
    if (doServidor && status === antes) continue;
    if (doServidor) totais[TOTAL_DE[antes]] = Math.max(0, totais[TOTAL_DE[antes]] - 1);
    totais[TOTAL_DE[status]] += 1;
  }
  return { novos, tratados, totais, totalDeTratados: totais.resolvidos + totais.arquivados };
}

export const linhaDosTotais = ({ porResolver, resolvidos, arquivados }: Totais) =>
  juntar([
    `${porResolver} por resolver`,
    contar(resolvidos, 'resolvido'),
    arquivados > 0 && contar(arquivados, 'arquivado'),
  ]);

export function tituloDosTratados({ resolvidos, arquivados }: Totais) {
  const nomes =
    resolvidos && arquivados ? 'Resolvidos e arquivados' : arquivados ? 'Arquivados' : 'Resolvidos';
  return `${nomes} (${resolvidos + arquivados})`;
}

export const avisoDeCorte = (mostrados: number, total: number) =>
  mostrados < total ? `A mostrar os ${mostrados} mais recentes de ${total}.` : undefined;

export function contextoDe({ platform, app_version, page }: AdminFeedbackItem) {
  const contexto = juntar([
    juntar([platform && (PLATAFORMAS[platform] ?? platform), app_version], ' '),
    page,
  ]);
  return contexto && ` · ${contexto}`;
}
