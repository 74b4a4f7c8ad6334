import { acrescentar } from '../acrescentar';
import { type Area, camadaDe } from './areas';
import { concelhoDoLugar } from './situar';
import { contarPessoas, type Terras, terrasComGente } from './terras';

export interface ResumoDoGlobo {
  pessoas: number;
  terras: number;
  ptPessoas: number;
  ptTerras: number;
  /** Municipalities where someone works. */
  concelhos: number;
  totalConcelhos: number;
  /** Distinct therapists per municipality, in layer order. */
  porConcelho: Int32Array;
}

export function resumoDoGlobo(terras: Terras): ResumoDoGlobo {
  const comGente = terrasComGente(terras);
  const lugaresDe = new Map<Area, number[]>();
  for (const i of comGente) {
    const concelho = concelhoDoLugar(terras.lon[i]!, terras.lat[i]!);
    if (concelho) acrescentar(lugaresDe, concelho, i);
  }

  const portugueses = [...lugaresDe.values()].flat();
  const concelhos = camadaDe('concelhos');
  return {
    pessoas: terras.total,
    terras: comGente.length,
    ptPessoas: contarPessoas(terras, portugueses),
    ptTerras: portugueses.length,
    concelhos: lugaresDe.size,
    totalConcelhos: concelhos.length,
    porConcelho: Int32Array.from(concelhos, (area) => contarPessoas(terras, lugaresDe.get(area) ?? [])),
  };
}
