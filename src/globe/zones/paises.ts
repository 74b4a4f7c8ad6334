import { clamp } from '@/rules/clamp';
import type { Vista } from '../camera/vista';
import { type Area, camadaDe, centroDe, dentro, raioDaTerraPrincipal } from './areas';
import { ALFA3, PORTUGAL } from './codigosDePais';
import { concelhoDoLugar, paisDoLugar } from './situar';
import { type Terras, type TesteDePonto, terrasComGente } from './terras';
import { numeroDaCelula } from './zona';

/** The area of an open country, by its alpha-2 code. */
export function feicaoDoPais(codigo: string): Area | null {
  const alfa3 = ALFA3[codigo.toUpperCase()];
  return (alfa3 && camadaDe('paises').find((area) => area.props.a === alfa3)) || null;
}

// The panel asks about every place on each change of filter, so answers are kept per cell.
function porCelula(testar: TesteDePonto): TesteDePonto {
  const respostas = new Map<number, boolean>();
  return (lon, lat) => {
    const celula = numeroDaCelula(lon, lat);
    let resposta = respostas.get(celula);
    if (resposta === undefined) {
      resposta = testar(lon, lat);
      respostas.set(celula, resposta);
    }
    return resposta;
  };
}

/** Decided by the municipalities: the world layer's coast leaves out Lisbon itself. */
export const emPortugal = porCelula((lon, lat) => concelhoDoLugar(lon, lat) !== null);

const testes: Record<string, TesteDePonto> = { PT: emPortugal };

function testeDoPais(codigo: string): TesteDePonto {
  const pais = feicaoDoPais(codigo);
  return porCelula((lon, lat) => pais !== null && dentro(pais, lon, lat));
}

export function emPais(lon: number, lat: number, codigo: string): boolean {
  const alfa2 = codigo.toUpperCase();
  testes[alfa2] ??= testeDoPais(alfa2);
  return testes[alfa2](lon, lat);
}

/** The view that frames an open country's main land, leaving out distant territories. */
export function vistaDoPais(codigo: string): Vista | null {
  const pais = feicaoDoPais(codigo);
  if (!pais) return null;
  return { ...centroDe(pais), zoom: clamp(1 / Math.max(raioDaTerraPrincipal(pais), 0.0001), 3, 140) };
}

/** The names of the countries where someone works. */
export function paisesComGente(terras: Terras): Set<string> {
  const portugal = camadaDe('paises').find((area) => area.props.a === PORTUGAL);
  const nomes = new Set<string>();
  for (const i of terrasComGente(terras)) {
    const lon = terras.lon[i]!;
    const lat = terras.lat[i]!;
    const pais = portugal && emPortugal(lon, lat) ? portugal : paisDoLugar(lon, lat);
    if (pais?.props.n) nomes.add(pais.props.n);
  }
  return nomes;
}
