import { gruposDeServicos } from '@/client/montra/resumos';
import type { IntervaloOcupado, JanelaSemanal } from '@/rules/records/availability';
import type { MassagistaService } from '@/rules/records/massagista';
import type { ServiceSlug } from '@/rules/services/catalogue';
import { horasLivresNoDia } from '@/rules/slots/horasLivres';
import { diaDaSemana } from '@/rules/time/calendario';
import type { Contagens } from '../agenda/mes';

/** A service with its options, shortest first, and the lowest of their prices. */
export type GrupoDoServico = { service: ServiceSlug; opcoes: MassagistaService[]; desde: number };

export type OpcaoPreferida = { service: string; duration: number };
export type EscolhaDoDia = { service: ServiceSlug; duration_min: number; date: string; time: string };

/** When a therapist works, and what of it is taken. */
export type Horario = { windows: readonly JanelaSemanal[]; busyList: readonly IntervaloOcupado[] };

const grupoDe = (service: ServiceSlug, opcoes: MassagistaService[]): GrupoDoServico => ({
  service,
  opcoes,
  desde: Math.min(...opcoes.map((opcao) => opcao.price_eur)),
});

/** Cheapest service first. */
export function agruparServicos(services: readonly MassagistaService[]): GrupoDoServico[] {
  return gruposDeServicos(services)
    .map(({ service, opcoes }) =>
      grupoDe(
        service,
        opcoes.sort((a, b) => a.duration_min - b.duration_min),
      ),
    )
    .sort((a, b) => a.desde - b.desde);
}

export function opcaoEm(grupos: readonly GrupoDoServico[], procurada: OpcaoPreferida | null | undefined) {
  return grupos
    .find((grupo) => grupo.service === procurada?.service)
    ?.opcoes.find((opcao) => opcao.duration_min === procurada?.duration);
}

/** The duration whose free starts the doors count: the preferred one, else the shortest on offer. */
export function duracaoAContar(grupos: readonly GrupoDoServico[], preferido: OpcaoPreferida | null): number {
  const duracoes = grupos.flatMap((grupo) => grupo.opcoes.map((opcao) => opcao.duration_min));
  return opcaoEm(grupos, preferido)?.duration_min ?? Math.min(...duracoes);
}

export function vagasPorDia(
  dias: readonly string[],
  duracao: number,
  { windows, busyList }: Horario,
  relogioMs: number,
): Contagens {
  const vagas = dias.map(
    (dia) => [dia, horasLivresNoDia(dia, duracao, windows, busyList, relogioMs).length] as const,
  );
  return Object.fromEntries(vagas.filter(([, quantas]) => quantas > 0));
}

/** The services that still fit in a day, each with only the options that do. */
export function gruposLivres(
  grupos: readonly GrupoDoServico[],
  dia: string,
  { windows, busyList }: Horario,
  relogioMs: number,
): GrupoDoServico[] {
  return grupos.flatMap(({ service, opcoes }) => {
    const cabem = opcoes.filter(
      (opcao) => horasLivresNoDia(dia, opcao.duration_min, windows, busyList, relogioMs).length > 0,
    );
    return cabem.length > 0 ? [grupoDe(service, cabem)] : [];
  });
}

/** Where a day stands against the bookable days and the therapist's week. */
export function situacaoDoDia(dia: string, horizonte: readonly string[], windows: Horario['windows']) {
  if (horizonte.every((marcavel) => dia > marcavel)) return 'foraDoPrazo';
  if (!horizonte.includes(dia)) return 'passado';
  return windows.some((janela) => janela.weekday === diaDaSemana(dia)) ? 'aberto' : 'folga';
}

export type SituacaoDoDia = ReturnType<typeof situacaoDoDia>;
