import { VISTA_INICIAL, type Vista } from '@/globe/camera/vista';
import { vistaDoPais } from '@/globe/zones/paises';
import { PAISES_ABERTOS, type PaisAberto } from '@/rules/places/paises';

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

export function vistaDaRegiao({ modo, pais }: Regiao): Vista {
  if (modo === 'mundo') return VISTA_INICIAL;
  return (pais !== 'PT' && vistaDoPais(pais)) || VISTA_DE_PORTUGAL;
}
