import { type Area, camadaDe, concelhoEm } from './areas';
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

// Every change of filter asks about the same places again, so the answers are kept.
const concelhosDosLugares = new Map<string, Area | null>();

function concelhoDoLugar(lon: number, lat: number): Area | null {
  const chave = `${lon},${lat}`;
  if (!concelhosDosLugares.has(chave)) concelhosDosLugares.set(chave, concelhoEm(lon, lat));
  return concelhosDosLugares.get(chave) ?? null;
}

export function resumoDoGlobo(terras: Terras): ResumoDoGlobo {
  const comGente = terrasComGente(terras);
  const lugaresDe = new Map<Area, number[]>();
  for (const i of comGente) {
    const concelho = concelhoDoLugar(terras.lon[i]!, terras.lat[i]!);
    if (!concelho) continue;
    const lugares = lugaresDe.get(concelho) ?? [];
    lugares.push(i);
    lugaresDe.set(concelho, lugares);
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
