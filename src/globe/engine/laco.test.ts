/*
 * Runs the real engine against a fake GL context and a fake clock. `abrirGlobo` sets up a globe
 * with one layer and two places and lets it settle; each test then acts, advances the time and
 * looks at what was drawn or told. `endFrameEXP` counts the frames drawn, and a timer count of
 * zero means that the loop is asleep.
 */
import { deUmaVez } from '../aosPoucos';
import type { Vista } from '../camera/vista';
import type { GL } from '../gl/programas';
import { glFalso } from '../testing/glFalso';
import { ATLANTICO, CASCAIS, FARO, LISBOA, MADRID, terrasDe } from '../testing/lugares';
import { oficinaFalsa } from '../testing/pincelFalso';
import { CAMADAS } from './camadasDaCena';
import { comandosDe } from './comandos';
import { receberContexto } from './laco';
import { montar } from './montar';
import { atualizar, criarMotor, definirMarcas, definirTerras, guardarCamada, ouvir, seguir } from './motor';
import { acenderNeon } from './neon';
import { abrirZonaEm, arrastar, largar, pousar, toque } from './toques';

const terra110 = deUmaVez(CAMADAS[0]!.fazer());
/**
 * The order matters: Lisboa is index 0 and Cascais index 1 in the markers' arrays.
 */
const terras = terrasDe({ ...LISBOA, nome: 'Lisboa', gente: 2 }, { ...CASCAIS, nome: 'Cascais', gente: 1 });
const passar = (ms: number) => jest.advanceTimersByTime(ms);
const saida = () => ({ set: jest.fn() });

/**
 * The view is copied because the engine moves its own in place, and the places are shared between
 * tests.
 */
function abrirGlobo(vista: Vista, { rodar = false, reduzido = false, gl = {} as Partial<GL> } = {}) {
  const motor = criarMotor({ ...vista }, rodar);
  const quadros = jest.fn();
  const ouvintes = {
    onVista: jest.fn(),
    onToque: jest.fn(),
    onZona: jest.fn(),
    onEscolha: jest.fn(),
    onPrimeiroQuadro: jest.fn(),
    naAncora: { x: saida(), y: saida(), a: saida() },
  };
  ouvir(motor, ouvintes, reduzido);
  definirTerras(motor, terras);
  definirMarcas(motor, terras, oficinaFalsa, -1);
  guardarCamada(motor, terra110);
  // The layer is already kept by now, so the context takes it from `feitas`, just as a replacement
  // context would.
  receberContexto(motor, glFalso({ endFrameEXP: quadros, ...gl }));
  passar(500);
  return { motor, quadros, ...ouvintes };
}

beforeEach(() => {
  jest.useFakeTimers();
  // A frame becomes a 16 ms timer on the fake clock, so `getTimerCount` sees a pending frame and
  // 160 ms make ten.
  globalThis.requestAnimationFrame = (passo) => Number(setTimeout(() => passo(performance.now()), 16));
});

afterEach(() => {
  // A swaying globe never sleeps, so its next frame would otherwise still be pending.
  jest.clearAllTimers();
  jest.restoreAllMocks();
});

describe('the frame loop', () => {
  test('draws a still globe once, reports its view once and sleeps until something changes', () => {
    const { motor, quadros, onVista, onPrimeiroQuadro } = abrirGlobo({ ...FARO, zoom: 1 });
    // The loop keeps stepping until the view is reported, but those steps draw nothing: one frame
    // in all.
    expect([quadros.mock.calls.length, jest.getTimerCount()]).toEqual([1, 0]);
    arrastar(motor, 10, 0);
    passar(500);
    expect([quadros.mock.calls.length, jest.getTimerCount()]).toEqual([2, 0]);
    // The first call still holds the old view after the drag because `onVista` receives a copy.
    expect(onVista.mock.calls).toEqual([[{ ...FARO, zoom: 1 }], [motor.movimento.vista]]);
    expect(onPrimeiroQuadro).toHaveBeenCalledTimes(1);
  });

  test('sways without reporting it, pauses off screen, and does not sway with reduced motion', () => {
    const { motor, quadros, onVista } = abrirGlobo({ ...FARO, zoom: 1 }, { rodar: true });
    passar(2000);
    // The single call is for the opening view; two seconds of drift in longitude add none.
    expect(onVista).toHaveBeenCalledTimes(1);
    atualizar(motor, { ativo: false });
    quadros.mockClear();
    passar(500);
    // An inactive globe does not request another frame, so no timer is left either.
    expect([quadros.mock.calls.length, jest.getTimerCount()]).toEqual([0, 0]);
    atualizar(motor, { ativo: true });
    passar(160);
    expect(quadros).toHaveBeenCalledTimes(10);
    expect(abrirGlobo({ ...FARO, zoom: 1 }, { rodar: true, reduzido: true }).quadros).toHaveBeenCalledTimes(
      1,
    );
  });

  test('builds every layer, and gives a new context the lasting ones, one a frame, with its sheets', () => {
    const { motor, quadros } = abrirGlobo({ ...LISBOA, zoom: 30 });
    const onNomes = jest.fn();
    montar(motor, onNomes);
    passar(4000);
    expect(onNomes).toHaveBeenCalledWith(
      expect.objectContaining({ texto: expect.arrayContaining(['Olhão']) }),
    );

    const novos = jest.fn();
    const [texImage2D, texSubImage2D] = [jest.fn(), jest.fn()];
    quadros.mockClear();
    receberContexto(motor, glFalso({ endFrameEXP: novos, texImage2D, texSubImage2D }));
    passar(1000);
    expect(quadros).not.toHaveBeenCalled();
    // One layer is sent per frame and each causes a drawing, so the frames count the layers still
    // kept. Two of the list are gone, since `guardarCamada` deletes a layer when its replacement
    // arrives.
    expect(novos).toHaveBeenCalledTimes(CAMADAS.length - 2);
    expect(motor.cena?.solidas.has('terra110')).toBe(false);
    expect(texImage2D).toHaveBeenCalledTimes(2);
    // The cluster's circle and its digit.
    expect(texSubImage2D).toHaveBeenCalledTimes(2);
  });

  test('paints only the markers that show, keeps them through a filter, and starts a full sheet over', () => {
    const texSubImage2D = jest.fn();
    const { motor } = abrirGlobo({ ...FARO, zoom: 220 }, { gl: { texSubImage2D } });
    // Each call builds new places, so the layout is redone while the sheet stays, as the painter
    // is the same. It returns the sheet position of every sprite painted; Madrid is out of view,
    // hence one quad.
    const pintadas = (nome: string, escolhida = -1) => {
      texSubImage2D.mockClear();
      const novas = terrasDe({ ...FARO, nome, gente: 1 }, { ...MADRID, nome: 'Madrid', gente: 1 });
      definirMarcas(motor, novas, oficinaFalsa, escolhida);
      passar(32);
      expect(motor.cena?.marcas.quads).toBe(1);
      return texSubImage2D.mock.calls.map(([, , x, y]) => `${x},${y}`);
    };
    // The first call paints at the origin, so the opening places, out of view, had taken no room.
    // The same name again costs nothing, and its selected form is a second sprite beside the
    // first.
    expect([pintadas('Faro'), pintadas('Faro'), pintadas('Faro', 0)]).toEqual([['0,0'], [], ['69,0']]);
    // The origin is already taken by the first sprite, so painting there again shows that the
    // sheet filled up and was restarted.
    expect(Array.from({ length: 300 }, (_, k) => pintadas(`Faro ${k}`))).toContainEqual(['0,0']);
  });

  test('pulses an outline, erases it after six seconds, and drops the parts that the next one lacks', () => {
    const { motor } = abrirGlobo({ ...FARO, zoom: 30 });
    acenderNeon(motor, FARO);
    // The three parts take a frame each and the clock starts with the last. Then 400 ms is half a
    // pulse of 800: 0.55 + 0.45 × cos(π) = 0.1.
    passar(3 * 16 + 400);
    expect(motor.cena?.neonAlfa).toBeCloseTo(0.1);
    expect([...motor.cena!.fitas.keys()]).toEqual(['neonExterior', 'neonConcelho']);
    acenderNeon(motor, MADRID);
    // The pulses end after 3 × 800 = 2400 ms, so the outline is now steady, and its final 600 ms
    // fade has not begun.
    passar(5000);
    expect([motor.cena?.neonAlfa, ...motor.cena!.fitas.keys()]).toEqual([1, 'neonExterior']);
    passar(1200);
    // One last frame erases the outline, and then the loop sleeps.
    expect([motor.cena?.neonAlfa, jest.getTimerCount()]).toEqual([0, 0]);
  });

  test('tells the anchor where it is only when it has visibly moved', () => {
    const { motor, naAncora } = abrirGlobo({ ...FARO, zoom: 30 });
    atualizar(motor, { ancora: seguir(FARO) });
    for (const dx of [0, 0.1, 5]) {
      arrastar(motor, dx, 0);
      passar(32);
    }
    // Three drags give two writes: the 0.1 px step is held back and appears together with the 5 px
    // one.
    expect(naAncora.x.set.mock.calls).toEqual([[expect.closeTo(195)], [expect.closeTo(200.2, 0)]]);
  });

  test.each<[string, Partial<GL>]>([
    [
      'contexto 1 recusado (Error: shader: ?)',
      { getShaderParameter: () => false, getShaderInfoLog: () => '' },
    ],
    ['contexto 1 caiu a desenhar (Error: textura)', { createTexture: () => null as never }],
  ])('after "%s" waits for the next context', (linha, gl) => {
    const aviso = jest.spyOn(console, 'warn').mockImplementation();
    const { motor, quadros } = abrirGlobo({ ...FARO, zoom: 1 }, { gl });
    // Asking for a frame after the failure must neither revive the loop nor log a second warning.
    arrastar(motor, 10, 0);
    passar(100);
    expect(aviso.mock.calls).toEqual([[expect.stringContaining(linha)]]);
    receberContexto(motor, glFalso({ endFrameEXP: quadros }));
    passar(100);
    expect(quadros).toHaveBeenCalledTimes(1);
  });
});

describe('touches', () => {
  test('a tap on the map tells its zone and turns to it at the same zoom; on the sea it tells null', () => {
    const faro = abrirGlobo({ ...FARO, zoom: 30 });
    toque(faro.motor, 195, 235);
    passar(1000);
    const [zona] = faro.onToque.mock.lastCall;
    expect(zona.chave).toBe('concelho:Faro|08');
    // The view ends on the zone's own centre, not on the point touched.
    expect(faro.onVista).toHaveBeenLastCalledWith({ lon: expect.closeTo(zona.lon), lat: zona.lat, zoom: 30 });

    const mar = abrirGlobo({ ...ATLANTICO, zoom: 30 });
    toque(mar.motor, 195, 235);
    abrirZonaEm(mar.motor, 195, 235);
    expect([mar.onToque.mock.calls, mar.onEscolha.mock.calls, mar.onZona.mock.calls]).toEqual([
      [[null]],
      [[null]],
      [],
    ]);
    // A tap on the sea starts no flight.
    expect(comandosDe(mar.motor).parado()).toBe(true);
  });

  test('a tap on a cluster only zooms in; the next, on a pill, selects its place', () => {
    const { motor, onToque, onEscolha } = abrirGlobo({ ...LISBOA, zoom: 20 });
    toque(motor, 195, 235);
    passar(1500);
    expect(onToque).not.toHaveBeenCalled();
    const { sx, sy } = motor.marcas!.A;
    // A precision of -1 accepts anything within 5 px of 90, far enough apart for the two to stand
    // as separate markers.
    expect(Math.hypot(sx[0]! - sx[1]!, sy[0]! - sy[1]!)).toBeCloseTo(90, -1);
    toque(motor, sx[1]!, sy[1]!);
    expect(onToque).toHaveBeenCalledWith(expect.objectContaining({ tipo: 'terra', nome: 'Cascais' }));
    expect(onEscolha).toHaveBeenCalledWith({ T: terras, i: 1 });
  });

  test('a long press opens the zone that holds a whole cluster, and works without markers', () => {
    const { motor, onZona } = abrirGlobo({ ...LISBOA, zoom: 30 });
    abrirZonaEm(motor, 195, 235);
    atualizar(motor, { marcas: null });
    abrirZonaEm(motor, 195, 235);
    // With markers, the press takes the district that holds both Lisboa and Cascais; without them,
    // just the municipality under the finger.
    expect(onZona.mock.calls.map(([zona]) => zona.chave)).toEqual(['distrito:11', 'concelho:Lisboa|11']);
  });

  test('a finger catches a fling', () => {
    const { motor } = abrirGlobo({ ...FARO, zoom: 1 });
    largar(motor, 1000, 0);
    passar(100);
    pousar(motor);
    // `vista()` returns a copy, so later movement would show up in the comparison.
    const apanhada = comandosDe(motor).vista();
    passar(500);
    expect(apanhada.lon).toBeLessThan(FARO.lon - 10);
    expect(motor.movimento.vista).toEqual(apanhada);
  });
});
