import { contar, juntar } from '../kit/texto';
import type { AdminFeedbackItem, AdminFeedbackReply, FeedbackStatus, Totais } from './replies';

const TOTAL_DE = { novo: 'porResolver', resolvido: 'resolvidos', visto: 'arquivados' } as const;
const PLATAFORMAS: Record<string, string> = { native: 'app', web: 'site' };

export type RelatoMostrado = AdminFeedbackItem & { status: FeedbackStatus };

const normalizar = (status: string): FeedbackStatus =>
  status === 'resolvido' || status === 'visto' ? status : 'novo';

/** The inbox as the server will give it once a report has that status. */
export function comEstado(
  { items, totais }: AdminFeedbackReply,
  id: string,
  status: FeedbackStatus,
): AdminFeedbackReply {
  const depois = totais && { ...totais };
  const mudado = items.find((item) => item.id === id);
  if (depois && mudado) {
    depois[TOTAL_DE[normalizar(mudado.status)]] -= 1;
    depois[TOTAL_DE[status]] += 1;
  }
  return { items: items.map((item) => (item === mudado ? { ...item, status } : item)), totais: depois };
}

export function caixaDeFeedback({ items, totais: doServidor }: AdminFeedbackReply) {
  const relatos: RelatoMostrado[] = items.map((item) => ({ ...item, status: normalizar(item.status) }));
  const comEste = (estado: FeedbackStatus) => relatos.filter(({ status }) => status === estado).length;
  const totais = doServidor ?? {
    porResolver: comEste('novo'),
    resolvidos: comEste('resolvido'),
    arquivados: comEste('visto'),
  };
  return {
    novos: relatos.filter(({ status }) => status === 'novo'),
    tratados: relatos.filter(({ status }) => status !== 'novo'),
    totais,
    totalDeTratados: totais.resolvidos + totais.arquivados,
  };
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
