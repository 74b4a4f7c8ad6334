import { maisAcima } from '@/globe/camera/alvos';
import { VISTA_INICIAL, type Vista } from '@/globe/camera/vista';
import { GLOBO } from '@/globe/globo';
import { ALTURA as ALTURA_DO_MARCADOR } from '@/globe/layout/arrumacao';
import { vistaDoPais } from '@/globe/zones/paises';
import { PAISES_ABERTOS, type PaisAberto } from '@/rules/places/paises';
import { faixaLivre } from '../overlays/caixas';

export type ModoDoGlobo = 'mundo' | 'pais';

/** What the globe shows. The country is remembered in world mode too. */
export type Regiao = { modo: ModoDoGlobo; pais: PaisAberto };

export const REGIAO_INICIAL: Regiao = { modo: 'mundo', pais: 'PT' };

/** West of the mainland's centre, which leaves room for the coast's markers. */
const VISTA_DE_PORTUGAL: Vista = { lon: -9.46, lat: 39.8, zoom: 20 };

export function regiaoGuardada(modo: string | null, pais: string | null): Regiao {
  return {
    modo: modo === 'pais' ? 'pais' : 'mundo',
    pais: PAISES_ABERTOS.find((aberto) => aberto === pais) ?? 'PT',
  };
}

/** On a short phone the whole country keeps between the chips and the legend, or its markers would lie under them. */
export function vistaDaRegiao({ modo, pais }: Regiao, altura: number, alturaDaLegenda: number): Vista {
  if (modo === 'mundo') return VISTA_INICIAL;
  const vista = vistaDoPais(pais);
  if (!vista || altura === GLOBO.H) return (pais !== 'PT' && vista) || VISTA_DE_PORTUGAL;
  const { topo, fundo } = faixaLivre(altura, alturaDaLegenda);
  const zoom = (vista.zoom * (fundo - topo - ALTURA_DO_MARCADOR)) / (2 * GLOBO.R);
  return maisAcima({ ...vista, zoom }, (GLOBO.H - topo - fundo) / 2);
}
