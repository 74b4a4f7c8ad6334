/*
 * Reduces one client's reviews to a count, a percentage and a number of distinct authors, and
 * grants the seal when each reaches its minimum in `CLIENT_TRUST`.
 */
import type { Row } from '@/rules/records/database';

/** What earns the trusted-client seal. */
export const CLIENT_TRUST = { minRecommends: 8, minPct: 90, minMassagistas: 4 } as const;

export type AvaliacaoDoCliente = Row<'reviews', 'author_id'> & { recommend: boolean | null };

export type ConfiancaDoCliente = {
  count: number;
  pct: number | null;
  distinctMassagistas: number;
  countOk: boolean;
  pctOk: boolean;
  massagistasOk: boolean;
  earned: boolean;
};

/** Takes the therapists' reviews of one client. A review without a recommendation counts for nothing. */
export function clientTrust(reviews: readonly AvaliacaoDoCliente[]): ConfiancaDoCliente {
  const contadas = reviews.filter(({ recommend }) => recommend !== null);
  const count = contadas.length;
  // Rounded before it is compared: 179 of 200 is 89.5, becomes 90 and passes. With nothing counted
  // it is null instead of 0 / 0, and `pctOk` is false.
  const pct =
    count > 0 ? Math.round((100 * contadas.filter(({ recommend }) => recommend).length) / count) : null;
  // Several reviews by one author raise `count` but add one here.
  const distinctMassagistas = new Set(contadas.map(({ author_id }) => author_id)).size;

  const countOk = count >= CLIENT_TRUST.minRecommends;
  const pctOk = pct !== null && pct >= CLIENT_TRUST.minPct;
  const massagistasOk = distinctMassagistas >= CLIENT_TRUST.minMassagistas;
  return {
    count,
    pct,
    distinctMassagistas,
    countOk,
    pctOk,
    massagistasOk,
    earned: countOk && pctOk && massagistasOk,
  };
}
