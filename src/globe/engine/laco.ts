/*
 * Drives the drawing of the globe for one GL context at a time. `receberContexto` makes a scene,
 * queues every kept layer and starts a loop, whose steps send a layer, advance the movement and
 * the outline, draw if something changed and report a view at rest. The loop sleeps by not
 * requesting a frame, and `pedirQuadro` wakes it through `motor.retomar`.
 */
import { avancarMovimento, parado, querRodar } from '../camera/movimento';
import { PARADO_MS, passoDoQuadro, type Vista } from '../camera/vista';
import { anotar, avisar, ouNada } from '../diagnostico';
import { type CamadaFeita, type Cena, criarCena, enviarCamada, quadroVazio, terraBase } from '../gl/cena';
import type { GL } from '../gl/programas';
import { GLOBO } from '../globo';
import { criarMedidor, medir } from '../medidor';
import { type Motor, NEON_A_ESPERA } from './motor';
import { avancarNeon } from './neon';
import { quadro } from './quadro';

/**
 * NaN differs from everything, so the first step always sees a changed view.
 */
const vistaNenhuma = (): Vista => ({ lon: Number.NaN, lat: Number.NaN, zoom: Number.NaN });

function copiar(destino: Vista, { lon, lat, zoom }: Vista): void {
  destino.lon = lon;
  destino.lat = lat;
  destino.zoom = zoom;
}

function descrever({ lon, lat, zoom }: Vista): string {
  return `zoom ${zoom.toFixed(1)} · lon ${lon.toFixed(1)} lat ${lat.toFixed(1)}`;
}

/** Runs the frames of one GL context: draws only what changed, and sleeps until `pedirQuadro` when nothing does. */
function iniciarLaco(motor: Motor, cena: Cena): void {
  const { geracao, movimento } = motor;
  const { vista } = movimento;
  const desenhada = vistaNenhuma();
  const ultima = vistaNenhuma();
  const relogio = { anterior: 0, inicio: 0, quietaDesde: 0, quadros: 0 };
  let medidor = criarMedidor();
  let aDormir = true;
  let porContar = false;

  // A newer context raises `motor.geracao`, which ends this loop at its next step.
  const vivo = () => motor.montado && motor.geracao === geracao;

  function acordar() {
    // Several requests before the next frame start only one chain of frames.
    if (!aDormir || !vivo()) return;
    aDormir = false;
    // Zero marks a fresh start, so `passo` also restarts the count of elapsed time.
    relogio.anterior = 0;
    relogio.quadros = 0;
    medidor = criarMedidor();
    requestAnimationFrame(passo);
  }

  function adormecer(linha: string) {
    aDormir = true;
    anotar(linha);
  }

  function enviar(camada: CamadaFeita, agora: number) {
    // A layer that fails to upload is skipped here but stays in `feitas`, so the next context
    // tries it again.
    ouNada(() => enviarCamada(cena, camada));
    // The start must be above 0, because 0 and -1 mean no outline and waiting. It is set even if
    // the upload failed, so the wait always ends.
    if (camada.nome === 'neonConcelho' && motor.neon === NEON_A_ESPERA) motor.neon = Math.max(1, agora);
    motor.mudou = true;
  }

  /** False when the context has failed. */
  function desenhar(agora: number): boolean {
    // Cleared before drawing, so that a change asked for during the drawing still gets its own
    // frame.
    motor.mudou = false;
    copiar(desenhada, vista);
    const temTerra = terraBase(cena) !== undefined;
    const antes = performance.now();
    try {
      if (temTerra) {
        quadro(motor, cena);
      } else {
        quadroVazio(cena);
        cena.L.endFrameEXP();
      }
    } catch (erro) {
      avisar(`contexto ${geracao} caiu a ${temTerra ? 'desenhar' : 'limpar'} (${erro}) — laço parado`);
      // `passo` then returns without `adormecer`; `aDormir` stays false, so only a new context can
      // draw again.
      return false;
    }
    relogio.quadros++;
    const ritmo = medir(medidor, agora, performance.now() - antes);
    if (ritmo) anotar(`${ritmo} · ${descrever(vista)} · fitas ${[...cena.fitas.keys()].join(' ')}`);
    return true;
  }

  /** Tells `onVista` once the view has come to rest. The sway's drift does not count as moving. */
  function contarVista(agora: number, balancou: boolean) {
    const mexeu =
      vista.lat !== ultima.lat || vista.zoom !== ultima.zoom || (!balancou && vista.lon !== ultima.lon);
    // Updated on swaying steps too, so that the drift never adds up to a move.
    copiar(ultima, vista);
    if (mexeu) {
      relogio.quietaDesde = agora;
      porContar = true;
    } else if (porContar && motor.ouvintes.onVista && agora - relogio.quietaDesde > PARADO_MS) {
      porContar = false;
      motor.ouvintes.onVista({ ...vista });
    }
  }

  function passo(agora: number) {
    if (!vivo()) return;
    // Leaves before the queue is touched, so waiting layers are sent on return.
    if (!motor.ativo) return adormecer('fora do ecrã · laço parado');
    if (relogio.anterior === 0) relogio.inicio = agora;
    const dt = passoDoQuadro(agora, relogio.anterior);
    relogio.anterior = agora;

    const camada = motor.fila.shift();
    if (camada) enviar(camada, agora);
    const balancou = avancarMovimento(movimento, agora, dt);
    // Must come before the test of `motor.mudou`, which it sets to have a finished outline erased.
    const neon = avancarNeon(motor, cena, agora);
    const andou = vista.lon !== desenhada.lon || vista.lat !== desenhada.lat || vista.zoom !== desenhada.zoom;
    if ((neon || andou || motor.mudou) && !desenhar(agora)) return;
    contarVista(agora, balancou);

    const emMovimento = !parado(movimento) || querRodar(movimento) || neon;
    // An unreported view keeps the loop awake only while someone listens for it.
    const porFazer = motor.mudou || motor.fila.length > 0 || (porContar && motor.ouvintes.onVista);
    if (emMovimento || porFazer) requestAnimationFrame(passo);
    else
      adormecer(
        `parado · ${relogio.quadros} quadros em ${Math.round(agora - relogio.inicio)} ms · ${descrever(vista)}`,
      );
  }

  motor.retomar = acordar;
  acordar();
}

/** Gives the globe a new GL context, which receives again every layer built so far. */
export function receberContexto(motor: Motor, L: GL): void {
  const { drawingBufferWidth: W, drawingBufferHeight: H } = L;
  // Raised before the scene is tried, so the old loop ends even if this context is refused.
  motor.geracao++;
  let cena: Cena;
  try {
    cena = criarCena(L, W, H, W / GLOBO.W);
  } catch (erro) {
    avisar(`contexto ${motor.geracao} recusado (${erro}) — à espera do próximo`);
    return;
  }
  motor.cena = cena;
  // Rebuilt rather than extended: layers still waiting are in `feitas` too and would be sent
  // twice.
  motor.fila = [...motor.feitas.values()];
  anotar(`profundidade ${cena.bitsProfundidade} bits · buffer ${W}x${H} · pixel ${cena.pixel.toFixed(2)}`);
  iniciarLaco(motor, cena);
}
