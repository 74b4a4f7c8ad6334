/*
 * Keeps the flat globe moving: it holds the view, changes it by touch, inertia or slow spin, and
 * draws a new picture when something has changed. Gestures and finished loads just mark the
 * picture as stale, and the frame loop does the drawing, so many changes between two frames cost
 * one picture. `carregar` and `correr` are started separately, and each returns its own cleanup.
 * Drawing is timed throughout, and the figures can be logged.
 */
import type { SkPicture } from '@shopify/react-native-skia';
import { GLOBE_LOG } from '@/core/settings';
import {
  apertarVista,
  arrastarVista,
  avancarInercia,
  type Inercia,
  inerciaAoLargar,
  PARADO_MS,
  passoDoQuadro,
  type Vista,
} from '../camera/vista';
import { carregarEmFundo } from '../data/camadas';
import { ouNada } from '../diagnostico';
import { normLon } from '../globo';
import { criarMedidor, medir } from '../medidor';
import { NIVEIS } from './niveis';
import { criarTracador, gravar, type Tintas } from './pintor';

const LAT_MAX = 80;
/**
 * This is 4 degrees per second, or a full turn in 90 seconds.
 */
const GRAUS_POR_MS = 0.004;
const MUNDO50_MS = 600;
const DETALHE_MS = 900;

/** A replaced picture is freed only this many frames later, when the UI thread is surely done with it. */
const IMAGENS_RETIDAS = 30;

interface Laco {
  tintas: Tintas;
  rodarSozinho: boolean;
  onVista?: (vista: Vista) => void;
  mostrar: (imagem: SkPicture) => void;
}

/** The flat globe's view, gestures and frame loop. */
export function criarMotorPlano(vista: Vista) {
  const tracar = criarTracador();
  const medidor = criarMedidor();
  const mostradas: SkPicture[] = [];
  let gasto = { caminhos: 0, gravacao: 0, total: 0, quadros: 0 };
  let inercia: Inercia | null = null;
  let suja = true;
  let tocado = false;
  let contada = false;
  let mudouEm = 0;
  // Every other window draws without showing, which tells the cost of drawing from that of showing.
  let congelado = false;

  function sujar() {
    suja = true;
  }

  // The layers are asked for before they are shown, regions at zoom 8 for use from 12 and
  // municipalities at 24 for use from 30, so they have time to load.
  function pedirDetalhe() {
    if (vista.zoom >= NIVEIS.pedirRegioes) carregarEmFundo('regioes', undefined, sujar, true);
    if (vista.zoom >= NIVEIS.pedirConcelhos) carregarEmFundo('portugal', undefined, sujar, true);
  }

  function relatar(ritmo: string) {
    const { caminhos, gravacao, total, quadros } = gasto;
    const medio = (ms: number) => (ms / quadros).toFixed(1);
    // What remains is mostly the cost of showing. Over 30 frames, 240 ms in all with 120 for paths
    // and 60 for recording reads as 4.0, 2.0 and 2.0.
    const partes = `caminhos ${medio(caminhos)}, gravação ${medio(gravacao)}, resto ${medio(total - caminhos - gravacao)}`;
    console.info(
      `[globo] ${ritmo} (${partes}) · zoom ${vista.zoom.toFixed(1)} · ${congelado ? 'CONGELADO' : 'a pintar'}`,
    );
    gasto = { caminhos: 0, gravacao: 0, total: 0, quadros: 0 };
    // This is the one place where freezing is switched, so with `GLOBE_LOG` off the globe is
    // always shown.
    congelado = !congelado;
  }

  function desenhar({ tintas, mostrar }: Laco, agora: number) {
    const inicio = performance.now();
    const tracado = tracar(vista, tintas);
    const tracou = performance.now();
    const imagem = gravar(tracado);
    const gravou = performance.now();
    if (congelado) {
      // It was never shown, so nothing else can be using it and it is freed at once.
      imagem.dispose();
    } else {
      mostrar(imagem);
      // `push` returns the new length, so the 31st picture frees the oldest.
      if (mostradas.push(imagem) > IMAGENS_RETIDAS) mostradas.shift()?.dispose();
    }

    const total = performance.now() - inicio;
    gasto.caminhos += tracou - inicio;
    gasto.gravacao += gravou - tracou;
    gasto.total += total;
    gasto.quadros++;
    const ritmo = medir(medidor, agora, total);
    if (ritmo && GLOBE_LOG) relatar(ritmo);
  }

  function avancar(laco: Laco, agora: number, dt: number) {
    if (inercia) {
      // The last step of the inertia may still have moved the view, so a picture is drawn even
      // when it ends here.
      if (!avancarInercia(inercia, vista, dt, LAT_MAX)) inercia = null;
      sujar();
    } else if (laco.rodarSozinho && !tocado) {
      // Scaled by elapsed time, the spin has the same speed at any frame rate: 16 ms turn the
      // globe by 0.064 degrees.
      vista.lon = normLon(vista.lon - GRAUS_POR_MS * dt);
      sujar();
    }
    if (suja) {
      // Cleared before drawing, so a drawing that fails is not tried again on each frame, but
      // waits for the next change.
      suja = false;
      contada = false;
      mudouEm = agora;
      ouNada(() => desenhar(laco, agora));
    } else if (laco.onVista && !contada && agora - mudouEm > PARADO_MS) {
      contada = true;
      laco.onVista({ ...vista });
    }
  }

  return {
    /** Returns what cancels the loads still to come. */
    carregar() {
      // The coarse world comes first so that there is soon something to see, and the heavier
      // layers wait until the start has settled.
      carregarEmFundo('mundo110', undefined, sujar);
      const temporizadores = [
        setTimeout(() => carregarEmFundo('mundo50', undefined, sujar), MUNDO50_MS),
        setTimeout(pedirDetalhe, DETALHE_MS),
      ];
      return () => temporizadores.forEach(clearTimeout);
    },
    /** Returns what stops the loop. */
    correr(laco: Laco) {
      let anterior = 0;
      let pedido = requestAnimationFrame(function passo(agora) {
        // The next frame is asked for before the work, so an error in this one does not end the
        // loop, and `pedido` always holds the request to cancel.
        pedido = requestAnimationFrame(passo);
        avancar(laco, agora, passoDoQuadro(agora, anterior));
        anterior = agora;
      });
      return () => cancelAnimationFrame(pedido);
    },
    pousar() {
      // Nothing sets this back to false, so the first touch ends the spinning for good. Dropping
      // the inertia stops the globe under the finger.
      tocado = true;
      inercia = null;
    },
    arrastar(dx: number, dy: number) {
      arrastarVista(vista, dx, dy, LAT_MAX);
      sujar();
    },
    /** The velocity is in points per second. */
    largar(vx: number, vy: number) {
      inercia = inerciaAoLargar(vx / 1000, vy / 1000);
    },
    apertar(fator: number) {
      apertarVista(vista, fator, NIVEIS.maximo);
      // This follows the zoom change because it reads the new zoom.
      pedirDetalhe();
      sujar();
    },
  };
}
