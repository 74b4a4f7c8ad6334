/*
 * Draws one frame of the globe from back to front: sea, land shadow, land, municipalities, then
 * lines. The zoom gives two fade fractions, each held at 0 until the layer it fades into has
 * arrived, and these choose the meshes and opacities of the later steps. The camera matrices are
 * written into the scene first, because the steps after them read them from there. GL state is
 * shared too, so the steps here put back the blend, depth test and depth mask that they change.
 */
import { clamp } from '@/rules/clamp';
import { camaraPara } from '../camera/camara';
import { modelo, multiplicar, perspetiva, vistaAfastada } from '../camera/matrizes';
import type { Vista } from '../camera/vista';
import type { CoresGL } from '../paletas';
import { acender, apontar, type Cena, quadroVazio, type Solida, terraBase } from './cena';
import { desenharFitas } from './desenharFitas';
import type { Programa, ProgramaIluminado } from './programas';
import { misturaNormal, soNoMar, usarTextura } from './recursos';

/** Fixed to the eye: the globe turns under it. */
const LUZ = new Float32Array([-0.45, 0.52, 0.72]);

/**
 * `curva` is the exponent of the light falloff: where the light only grazes the surface, the sea
 * keeps 0.5^1.45 = 0.37 of its range and the land 0.5^1.9 = 0.27.
 */
const MAR = { curva: 1.45, forcaQuente: 0.32, brilho: 0.24, temMeio: 0 };
const TERRA = { curva: 1.9, forcaQuente: 0.28, brilho: 0, temMeio: 1 };
const BRILHO_EXP = 900;
const SOMBRA = { alfa: 0.24, escala: 0.9988, desvio: 0.012 };

// Each crossfade takes one unit of zoom: Portugal into its municipalities, other lands into their regions.
const ZOOM_DO_CORO = 5;
const ZOOM_DAS_REGIOES = 7;

function posicionar(cena: Cena, { lon, lat, zoom }: Vista): void {
  const { d, fov, perto, longe } = camaraPara(cena.cam, zoom);
  perspetiva(cena.proj, fov, cena.W / cena.H, perto, longe);
  multiplicar(cena.pv, cena.proj, vistaAfastada(cena.mv, d));
  multiplicar(cena.mvp, cena.pv, modelo(cena.mm, lon, lat));
}

/**
 * Draws with the program already in use, which must be the one passed in. A layer that has not
 * arrived is skipped, so callers can hand over a lookup as it is.
 */
function desenharSolida(cena: Cena, programa: Programa<never>, malha: Solida | null | undefined): void {
  if (!malha) return;
  const { L } = cena;
  acender(cena, programa.pos);
  apontar(L, programa.pos, malha.pos, 3);
  L.drawArrays(L.TRIANGLES, 0, malha.n);
}

function iluminar(
  { L, mvp, mm, cam }: Cena,
  { p, u }: ProgramaIluminado,
  material: typeof MAR,
  alfa: number,
): void {
  // Uniforms go to the program in use, so this comes before them, and whatever a caller sets after
  // `iluminar` reaches the same program.
  L.useProgram(p);
  L.uniformMatrix4fv(u.mvp, false, mvp);
  L.uniformMatrix4fv(u.modelo, false, mm);
  L.uniform3fv(u.luz, LUZ);
  L.uniform1f(u.camZ, cam.d);
  L.uniform1f(u.curva, material.curva);
  L.uniform1f(u.forcaQuente, material.forcaQuente);
  L.uniform1f(u.alfa, alfa);
}

function usarMaterial(cena: Cena, material: typeof MAR): void {
  const { L } = cena;
  const { solido } = cena.prog;
  iluminar(cena, solido, material, 1);
  L.uniform1f(solido.u.temMeio, material.temMeio);
  L.uniform1f(solido.u.brilho, material.brilho);
  L.uniform1f(solido.u.brilhoExp, BRILHO_EXP);
}

/**
 * Needs `usarMaterial` first, which puts `solido` in use. With `temMeio` 0 the shader's result
 * does not depend on `cC`, so the sea can repeat its second tone there.
 */
function usarTons({ L, prog }: Cena, claro: Float32Array, medio: Float32Array, escuro: Float32Array): void {
  L.uniform3fv(prog.solido.u.cA, claro);
  L.uniform3fv(prog.solido.u.cB, medio);
  L.uniform3fv(prog.solido.u.cC, escuro);
}

function misturarTom(saida: Float32Array, de: Float32Array, para: Float32Array, parte: number): Float32Array {
  for (let canal = 0; canal < 3; canal++) saida[canal] = de[canal]! + (para[canal]! - de[canal]!) * parte;
  return saida;
}

/** The 1:50 m pieces wait for the rest of their world, or they would lie over the coarse one. */
function a50({ solidas }: Cena, nome: 'terra50a1' | 'pt50'): Solida | undefined {
  return solidas.has('terra50fora') ? solidas.get(nome) : undefined;
}

/** The land again, a little lower and shifted by the same few points at any zoom. */
function desenharSombra(cena: Cena, cores: CoresGL, fA1: number, fC: number): void {
  const { L, cam, mvSombra, mmSombra, mvpSombra } = cena;
  const { linha } = cena.prog;
  // `d - 1` is the distance from the eye to the near side of a globe of radius 1, and the tangent
  // turns it into half the height in view there. The shift is thus 0.012 of half the screen, or
  // 2.8 pixels on a height of 470, however close the camera is.
  const desvio = SOMBRA.desvio * Math.tan(cam.fov / 2) * (cam.d - 1);
  vistaAfastada(mvSombra, cam.d);
  mvSombra[12] = desvio;
  mvSombra[13] = -desvio;
  // The last element stays 1: scaling it too would cancel the shrinking when x, y and z are
  // divided by w.
  for (let i = 0; i < 15; i++) mmSombra[i] = cena.mm[i]! * SOMBRA.escala;
  mmSombra[15] = 1;
  // The inner product is written to `mvpSombra` and read again by the outer one, so `multiplicar`
  // must accept an output that is also an input.
  multiplicar(mvpSombra, cena.proj, multiplicar(mvpSombra, mvSombra, mmSombra));

  L.useProgram(linha.p);
  L.uniformMatrix4fv(linha.u.mvp, false, mvpSombra);
  L.uniform3fv(linha.u.cA, cores.linha);
  L.uniform1f(linha.u.alfa, SOMBRA.alfa);
  soNoMar(L);
  // Without depth writes the shifted shadow cannot hide the land drawn after it.
  L.depthMask(false);
  desenharSolida(cena, linha, terraBase(cena));
  // The shadow switches halfway instead of fading. Two overlapping layers at 0.24 would add up to
  // 1 - 0.76 * 0.76 = 0.42.
  desenharSolida(cena, linha, fA1 >= 0.5 ? cena.solidas.get('terraA1') : a50(cena, 'terra50a1'));
  desenharSolida(cena, linha, fC >= 0.5 ? cena.coro : a50(cena, 'pt50'));
  L.depthMask(true);
  misturaNormal(L);
}

function desenharTerra(cena: Cena, cores: CoresGL, fA1: number, fC: number): void {
  const { L, solidas } = cena;
  const { solido } = cena.prog;
  usarMaterial(cena, TERRA);
  // As the municipalities fade in, the land around them moves to its neutral tones. The results go
  // into arrays kept in the scene, so no frame allocates new ones.
  usarTons(
    cena,
    misturarTom(cena.misturaA, cores.terraClara, cores.terraNeutraClara, fC),
    misturarTom(cena.misturaB, cores.terraMedia, cores.terraNeutraMedia, fC),
    misturarTom(cena.misturaC, cores.terraEscura, cores.terraNeutraEscura, fC),
  );
  desenharSolida(cena, solido, terraBase(cena));
  // Stays opaque under the fading `terraA1`, so the sea does not show through halfway, and is
  // dropped once that one is complete.
  if (fA1 < 1) desenharSolida(cena, solido, a50(cena, 'terra50a1'));

  // These lie at the same height as the land under them.
  L.disable(L.DEPTH_TEST);
  // With the depth test off, it is the `discard` in the shader that keeps the far side of the
  // globe from showing.
  if (fA1 > 0) {
    L.uniform1f(solido.u.alfa, fA1);
    desenharSolida(cena, solido, solidas.get('terraA1'));
    // `faixaES` and `pt50` use the same uniform and must be opaque.
    L.uniform1f(solido.u.alfa, 1);
  }
  if (fC > 0) desenharSolida(cena, solido, solidas.get('faixaES'));
  L.enable(L.DEPTH_TEST);

  // Portugal keeps its own tones, not the mixed ones, and lies under the municipalities until they
  // are opaque.
  if (fC < 1) {
    usarTons(cena, cores.terraClara, cores.terraMedia, cores.terraEscura);
    desenharSolida(cena, solido, a50(cena, 'pt50'));
  }
}

function desenharCoro(cena: Cena, fC: number): void {
  const { L, coro: malha, coroTex } = cena;
  if (!malha || !coroTex || fC <= 0) return;
  const { coro } = cena.prog;
  iluminar(cena, coro, TERRA, fC);
  // One texel per municipality: the shader reads at (idx + 0.5) / nCores, so index 0 of 4 samples
  // at 0.125, the middle of the first texel.
  L.uniform1f(coro.u.nCores, malha.nConcelhos);
  usarTextura(L, coroTex);
  L.uniform1i(coro.u.cores, 0);
  acender(cena, coro.pos, coro.idx);
  apontar(L, coro.pos, malha.pos, 3);
  apontar(L, coro.idx, malha.idx, 1);
  L.disable(L.DEPTH_TEST);
  L.drawArrays(L.TRIANGLES, 0, malha.n);
  L.enable(L.DEPTH_TEST);
}

/** Draws the globe itself from whichever layers have arrived. */
export function desenharQuadro(cena: Cena, vista: Vista, cores: CoresGL): void {
  // Zoom 7.5 gives `fA1` 0.5 and `fC` 1. The second needs both the mesh and its colour texture.
  const fA1 = cena.solidas.has('terraA1') ? clamp(vista.zoom - ZOOM_DAS_REGIOES, 0, 1) : 0;
  const fC = cena.coro && cena.coroTex ? clamp(vista.zoom - ZOOM_DO_CORO, 0, 1) : 0;
  posicionar(cena, vista);
  quadroVazio(cena);

  usarMaterial(cena, MAR);
  usarTons(cena, cores.oceanInicio, cores.oceanFim, cores.oceanFim);
  desenharSolida(cena, cena.prog.solido, cena.solidas.get('mar'));
  if (terraBase(cena)) {
    desenharSombra(cena, cores, fA1, fC);
    desenharTerra(cena, cores, fA1, fC);
  }
  desenharCoro(cena, fC);
  desenharFitas(cena, vista.zoom, cores.linha, fA1, fC);
}
