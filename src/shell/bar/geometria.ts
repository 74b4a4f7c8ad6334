/** Top edge of the strip, from the top of the drawing. The drop and the talk button rise above it. */
export const TOPO_DA_BARRA = 34;
/** How far the drop and the active icon rise. */
export const LEVANTA = 30;

export type Geometria = {
  width: number;
  /** Width of the talk button's slot. */
  meio: number;
  /** Width of each side of that slot. */
  lado: number;
  nEsq: number;
  nDir: number;
};

export function geometriaDaBarra(width: number, separadores: number): Geometria {
  const meio = width / 5;
  const nEsq = Math.ceil(separadores / 2);
  return { width, meio, lado: (width - meio) / 2, nEsq, nDir: separadores - nEsq };
}

export function larguraDoSeparador({ lado, nEsq, nDir }: Geometria, indice: number): number {
  return lado / (indice < nEsq ? nEsq : Math.max(1, nDir));
}

/** The distance of a tab's centre from the bar's leading edge. */
export function centroDoSeparador(geom: Geometria, indice: number): number {
  const largura = larguraDoSeparador(geom, indice);
  if (indice < geom.nEsq) return (indice + 0.5) * largura;
  return geom.width - geom.lado + (indice - geom.nEsq + 0.5) * largura;
}

/** How much wider than its tab a label may be. */
const EXCESSO_DO_ROTULO = 4;
const ENTRE_ROTULOS = 4;

/** The room of a tab's label. Neighbours share what lies between them by their lengths, so they never touch. */
export function larguraDoRotulo(geom: Geometria, rotulos: readonly string[], indice: number): number {
  const separador = larguraDoSeparador(geom, indice);
  const maximo = separador + EXCESSO_DO_ROTULO;
  const doPar = 2 * (separador - ENTRE_ROTULOS);
  const letras = rotulos[indice]?.length ?? 0;

  const limites = [indice - 1, indice + 1].map((vizinho) => {
    const outro = rotulos[vizinho];
    if (outro === undefined) return separador - ENTRE_ROTULOS;
    const falarPeloMeio = vizinho < geom.nEsq !== indice < geom.nEsq;
    return falarPeloMeio ? maximo : Math.max(doPar - maximo, (doPar * letras) / (letras + outro.length));
  });
  return Math.min(maximo, ...limites);
}
