export const SEM_NOME = '—';

/** The parts that are present, with a middle dot between them. */
export function comPontos(...partes: (string | false | null | undefined)[]): string {
  return partes.filter(Boolean).join(' · ');
}
