/** The current terms of use, named by the day they came into force. */
export const TERMOS_VERSAO = '2026-11-03';

/** Accounts made since that day accepted this version by signing up. */
export function precisaDeAceitarTermos(
  criadaEm: string | null | undefined,
  aceites: readonly string[],
): boolean {
  if (!criadaEm || aceites.includes(TERMOS_VERSAO)) return false;
  return Date.parse(criadaEm) < Date.parse(`${TERMOS_VERSAO}T00:00:00Z`);
}
