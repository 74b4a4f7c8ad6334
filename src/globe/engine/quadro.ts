/*
 * Draws one picture of the globe and reports where things landed on it. The passes run from back
 * to front: globe, user's dot, markers, then names, which give way to the boxes already taken.
 * Along the way the values that other views follow are written out, but just when they differ
 * enough from the last ones written, which are kept on the motor. The frame is handed over at the
 * end, and the first time this happens a listener is told.
 */
import { raioNoEcra } from '../camera/camara';
import { anelDoZoom, haloDoZoom } from '../camera/vista';
import { type Cena, pintarCoro } from '../gl/cena';
import { desenharQuadro } from '../gl/desenharQuadro';
import { desenharMarcadores, desenharNomes, desenharPonto, ecraDoPonto } from '../gl/sobreposicoes';
import { GLOBO, R_LINHA } from '../globo';
import { arrumarNomes } from '../layout/arrumarNomes';
import { juntarCaixas } from '../layout/caixas';
import { coresDosConcelhos } from '../zones/coresDosConcelhos';
import type { Motor, SaidaDePonto, Seguido } from './motor';

// Smaller changes are not worth a message to the UI thread.
const MIN_PONTOS = 0.25;
const MIN_ALFA = 0.01;

function pintarConcelhos(motor: Motor, cena: Cena): void {
  // The comparison is by identity, so a new `coropleto` object is needed for a repaint; changing
  // one in place would go unnoticed.
  if (!cena.coro || (cena.coroTex && motor.coropletoPintado === motor.coropleto)) return;
  const { porConcelho, escuro } = motor.coropleto;
  const { nConcelhos } = cena.coro;
  // Counts that are missing or of another length cannot be matched to the layer, so zeros of the
  // right length take their place.
  const contas = porConcelho?.length === nConcelhos ? porConcelho : new Int32Array(nConcelhos);
  pintarCoro(cena, coresDosConcelhos(contas, escuro));
  motor.coropletoPintado = motor.coropleto;
}

function escreverMoldura({ movimento, molduraEscrita: escrita, ouvintes }: Motor, cena: Cena): void {
  const { zoom } = movimento.vista;
  const anel = anelDoZoom(zoom);
  const halo = haloDoZoom(zoom);
  const visivel = anel > 0 || halo > 0;
  // While ring and halo both stay at 0, a change of zoom alone is ignored. Once either shows, a
  // new zoom means a new scale.
  if (anel === escrita.anel && halo === escrita.halo && (!visivel || zoom === escrita.zoom)) return;
  escrita.zoom = zoom;
  escrita.anel = anel;
  escrita.halo = halo;
  if (visivel) ouvintes.moldura?.escala.set(raioNoEcra(cena.cam, GLOBO.H / 2) / GLOBO.R);
  ouvintes.moldura?.anel.set(anel);
  ouvintes.moldura?.halo.set(halo);
}

function acompanhar(cena: Cena, { ponto, ecra, escrito }: Seguido, saida: SaidaDePonto | undefined): void {
  // This comes before the early return because `quadro` draws the dot at `ecra` even when there is
  // no `saida`.
  ecraDoPonto(cena, ponto, ecra);
  // The distance is from the last written place, not the last frame, so slow drift adds up: at 0.1
  // points a frame, the third frame reaches 0.3 and is written.
  const andou = Math.abs(ecra.x - escrito.x) > MIN_PONTOS || Math.abs(ecra.y - escrito.y) > MIN_PONTOS;
  if (!saida || !(Math.abs(ecra.a - escrito.a) > MIN_ALFA || (ecra.a > 0 && andou))) return;
  escrito.x = ecra.x;
  escrito.y = ecra.y;
  escrito.a = ecra.a;
  saida.x.set(ecra.x);
  saida.y.set(ecra.y);
  saida.a.set(ecra.a);
}

function escreverNomes(
  { nomes, marcas, caixasUI, obstaculos, arrumados, movimento }: Motor,
  cena: Cena,
): void {
  if (!nomes) return;
  // Dividing W and H by `pixel` gives `arrumarNomes` a size in points, the unit of `caixasUI`.
  const { mm, mvp, cam, W, H, pixel } = cena;
  const { zoom } = movimento.vista;
  // `n` is the running count of boxes in the shared `obstaculos`. Eight numbers in `caixasUI` are
  // two boxes, and the marker boxes are appended after them.
  let n = juntarCaixas(obstaculos, 0, caixasUI, caixasUI.length / 4);
  if (marcas) n = juntarCaixas(obstaculos, n, marcas.A.gCaixa, marcas.A.nGrupos);
  arrumarNomes(
    nomes.N,
    nomes.G,
    zoom,
    mm,
    mvp,
    cam.d,
    W / pixel,
    H / pixel,
    R_LINHA,
    obstaculos,
    n,
    arrumados,
  );
  desenharNomes(cena, nomes.N, nomes.G, arrumados, nomes.alfaHalo);
}

/** One whole picture, and the positions of the views that follow it. */
export function quadro(motor: Motor, cena: Cena): void {
  const { eu, ancora, disco, marcas, ouvintes } = motor;
  pintarConcelhos(motor, cena);
  desenharQuadro(cena, motor.movimento.vista, motor.cores);
  escreverMoldura(motor, cena);
  if (eu) acompanhar(cena, eu, ouvintes.pino);
  // `acompanhar` has to run first, as it fills the `eu.ecra` used here.
  if (eu && disco) desenharPonto(cena, disco, eu.ecra);
  if (ancora) acompanhar(cena, ancora, ouvintes.naAncora);
  if (marcas) desenharMarcadores(cena, marcas.T, marcas.A, marcas.F, motor.caixasUI);
  escreverNomes(motor, cena);
  cena.L.endFrameEXP();

  if (!motor.desenhou) ouvintes.onPrimeiroQuadro?.();
  motor.desenhou = true;
}
