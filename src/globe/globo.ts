/** The frame of every globe view, in points. `CX` and `CY` centre only the flat globe. */
export const GLOBO = { W: 390, H: 470, CX: 195, CY: 272, R: 150 } as const;

export const CAIXA_DO_GLOBO = { width: GLOBO.W, height: GLOBO.H } as const;

/** The frame in a box of less height, which shows its middle. */
export const caixaAoMeioDe = (altura: number) => ({ ...CAIXA_DO_GLOBO, marginTop: (altura - GLOBO.H) / 2 });

// The concentric shells, in globe radii. Lines, markers and names float just above the land.
export const R_MAR = 1;
export const R_TERRA = 1.0015;
export const R_LINHA = 1.0025;

/** How long a zone's pulsing outline lives. */
export const NEON_MS = 6000;

export interface LonLat {
  lon: number;
  lat: number;
}

/** Brings a longitude, or a difference of longitudes, into [-180, 180). */
export function normLon(lon: number): number {
  return ((((lon + 180) % 360) + 360) % 360) - 180;
}
