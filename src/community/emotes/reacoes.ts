export type Reacoes = { contagens: Record<string, number>; minhas: readonly string[] };

/** Flips the viewer's own mark on one emote. Flipping again undoes it without touching any other. */
export function alternarReacao({ contagens, minhas }: Reacoes, id: string): Reacoes {
  const tinha = minhas.includes(id);
  return {
    contagens: { ...contagens, [id]: Math.max(0, (contagens[id] ?? 0) + (tinha ? -1 : 1)) },
    minhas: tinha ? minhas.filter((outra) => outra !== id) : [...minhas, id],
  };
}
