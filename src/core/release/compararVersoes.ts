const partes = (versao: string) => versao.split('.').map((parte) => Number.parseInt(parte, 10) || 0);

/** Negative when `a` is older, 0 when they are the same, positive when it is newer. */
export function compararVersoes(a: string, b: string): number {
  const deA = partes(a);
  const deB = partes(b);
  for (let i = 0; i < Math.max(deA.length, deB.length); i++) {
    const diferenca = (deA[i] ?? 0) - (deB[i] ?? 0);
    if (diferenca !== 0) return diferenca;
  }
  return 0;
}
