export type ContagemDeVotos = { votos: readonly number[]; total: number };

/** The counts once the server has taken a choice, which replaces the `anterior` one when there was one. */
export function comEscolha(
  { votos, total }: ContagemDeVotos,
  anterior: number | null,
  opcao: number,
): ContagemDeVotos {
  const novos = [...votos];
  if (anterior !== null) novos[anterior] = Math.max(0, (novos[anterior] ?? 1) - 1);
  novos[opcao] = (novos[opcao] ?? 0) + 1;
  return { votos: novos, total: anterior === null ? total + 1 : total };
}

export function percentagemDe({ votos, total }: ContagemDeVotos, opcao: number): number {
  return Math.round(((votos[opcao] ?? 0) / Math.max(total, 1)) * 100);
}
