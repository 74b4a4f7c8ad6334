import { clamp } from '@/rules/clamp';
import { criarMatriz, type Matriz } from '../camera/matrizes';
import { R_LINHA, R_TERRA } from '../globo';
import { acender, apontar, type Cena, type NomeDeFita } from './cena';
import { misturaNormal, soNoMar } from './recursos';

const ALFA_COSTA = 0.55;
const ALFA_REGIOES = 0.5;
const ALFA_CONCELHOS = 0.35;

/** Widths in points, and how far the inner borders have faded in. */
const larg = { costaPt: 0, regPt: 0, concPt: 0, regFade: 0, concFade: 0 };

function larguras(saida: typeof larg, zoom: number): void {
  const z = Math.log2(Math.max(zoom, 0.01));
  saida.costaPt = 0.6 + 0.5 * clamp(z / 3.6, 0, 1);
  saida.regPt = 0.55 + 0.4 * clamp((z - 3.58) / 1.33, 0, 1);
  saida.concPt = 0.4 + 0.35 * clamp((z - 4.9) / 1.1, 0, 1);
  saida.regFade = clamp((zoom - 10) / 2, 0, 1);
  saida.concFade = clamp((zoom - 26) / 4, 0, 1);
}

const mvpNaTerra = criarMatriz();

/** Lowers the lines onto the land. Seen from close by, at their own height they slide points off the coast. */
function pousarNaTerra(mvp: Matriz): Matriz {
  mvpNaTerra.set(mvp);
  for (let i = 0; i < 12; i++) mvpNaTerra[i]! *= R_TERRA / R_LINHA;
  return mvpNaTerra;
}

function desenharFita(cena: Cena, nome: NomeDeFita, pontos: number, alfa: number): void {
  const camada = cena.fitas.get(nome);
  if (!camada || alfa <= 0) return;
  const { L } = cena;
  const { fita } = cena.prog;
  // The extra half pixel is the soft edge.
  L.uniform1f(fita.u.meia, (pontos * cena.pixel) / 2 + 0.5);
  L.uniform1f(fita.u.alfa, alfa);
  acender(cena, fita.pos, fita.outro, fita.lado);
  apontar(L, fita.pos, camada.pos, 3);
  apontar(L, fita.outro, camada.outro, 3);
  apontar(L, fita.lado, camada.lado, 1);
  L.drawArrays(L.TRIANGLES, 0, camada.n);
}

/** Fades a coast into its finer version, if that one has arrived. */
function desenharCosta(cena: Cena, grossa: NomeDeFita, fina: NomeDeFita, detalhe: number): void {
  const parte = cena.fitas.has(fina) ? detalhe : 0;
  desenharFita(cena, grossa, larg.costaPt, ALFA_COSTA * (1 - parte));
  desenharFita(cena, fina, larg.costaPt, ALFA_COSTA * parte);
}

/** Lines go over all land; the far plane, not the depth buffer, hides those behind the globe. */
function comecarPasso({ L, prog }: Cena, cor: Float32Array): void {
  L.uniform3fv(prog.fita.u.cA, cor);
  L.clear(L.DEPTH_BUFFER_BIT);
}

/** Coasts, borders and the outline. `fA1` and `fC` say how much of the detailed land is showing. */
export function desenharFitas(cena: Cena, zoom: number, cor: Float32Array, fA1: number, fC: number): void {
  const { L, neonAlfa } = cena;
  const { fita } = cena.prog;
  larguras(larg, zoom);
  L.useProgram(fita.p);
  L.uniformMatrix4fv(fita.u.mvp, false, pousarNaTerra(cena.mvp));
  L.uniform2f(fita.u.ecra, cena.W, cena.H);
  soNoMar(L);

  comecarPasso(cena, cor);
  if (cena.fitas.has('costa50fora')) {
    desenharFita(cena, 'costa50fora', larg.costaPt, ALFA_COSTA);
    desenharCosta(cena, 'costa50a1', 'costaA1', fA1);
    desenharCosta(cena, 'costaPT50', 'ptExterior', fC);
  } else {
    desenharFita(cena, 'costa110', larg.costaPt, ALFA_COSTA);
  }
  desenharFita(cena, 'regioes', larg.regPt, ALFA_REGIOES * larg.regFade);
  desenharFita(cena, 'distritos', larg.regPt, ALFA_REGIOES * larg.regFade);
  desenharFita(cena, 'concelhos', larg.concPt, ALFA_CONCELHOS * larg.concFade);

  if (neonAlfa > 0) {
    comecarPasso(cena, cena.neonCor);
    desenharFita(cena, 'neonExterior', larg.costaPt, neonAlfa);
    desenharFita(cena, 'neonDistrito', larg.regPt, neonAlfa);
    desenharFita(cena, 'neonConcelho', larg.concPt, neonAlfa);
  }
  misturaNormal(L);
}
