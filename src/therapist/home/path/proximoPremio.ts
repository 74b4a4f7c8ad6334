import { marcos, ULTIMO_NIVEL_DESENHADO } from '@/rules/pass/estrada';
import { PR_POR_NIVEL } from '@/rules/pass/pontos';

/** All the drawn levels, and always a few beyond the current one. */
export const estradaAte = (nivel: number) => marcos(Math.max(nivel + 3, ULTIMO_NIVEL_DESENHADO + 2));

/** The next level in sight that carries a reward, with the points still missing for it. */
export function proximoPremio({ nivel, total }: { nivel: number; total: number }) {
  const marco = estradaAte(nivel).find((outro) => outro.nivel > nivel && outro.premios.length > 0);
  return marco ? { ...marco, pr: Math.max(0, marco.nivel * PR_POR_NIVEL - total) } : null;
}
