// A week's agenda is seven counts of therapists, Monday first.

/** The first of the busiest days; -1 in a week when nobody works. */
export function diaDePico(agenda: readonly number[]): number {
  return agenda.indexOf(Math.max(1, ...agenda));
}

/** What a screen reader says in place of the chart. */
export function agendaPorExtenso(agenda: readonly number[], diasLongos: readonly string[]): string {
  return agenda.map((quantos, dia) => `${diasLongos[dia]} ${quantos}`).join(', ');
}

export const DIAS_DA_SEMANA = [0, 1, 2, 3, 4, 5, 6] as const;
