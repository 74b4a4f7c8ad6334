// Measures the script time of a globe frame with far more places than the product has, on a GL
// context that draws nothing, and checks that frames leave nothing on the heap.
import { CAMADAS } from '@/globe/engine/camadasDaCena';
import { receberContexto } from '@/globe/engine/laco';
import { atualizar, criarMotor, definirTerras, guardarCamada, seguir } from '@/globe/engine/motor';
import { arrastar } from '@/globe/engine/toques';
import { nomesDoMapa } from '@/globe/layout/nomesDoMapa';
import { CORES_NOMES, pintarGlifos } from '@/globe/sheets/glifos';
import { glFalso } from '@/globe/testing/glFalso';
import { LISBOA, terrasDe } from '@/globe/testing/lugares';
import { marcasDe } from '@/globe/testing/marcasDe';
import { pincelFalso } from '@/globe/testing/pincelFalso';
import { type Figure, median } from './figure';

const PLACES = 5000;
const FRAMES = 600;
const ZOOMS = [1, 7.5, 20, 45];
const BUDGET_MS = 4;

/** What the engine's own bookkeeping moves the heap by: under a hundred bytes a frame. */
const HEAP_NOISE_KB = 50;

let nextFrame: FrameRequestCallback | undefined;
let clock = 0;
globalThis.requestAnimationFrame = (callback) => {
  nextFrame = callback;
  return 0;
};
console.info = () => undefined;

// Spread evenly over Iberia, one therapist each.
const terras = terrasDe(
  ...Array.from({ length: PLACES }, (_, i) => ({
    lon: -9.5 + 10 * ((i * 0.7548776662) % 1),
    lat: 36.5 + 7 * ((i * 0.569840291) % 1),
    nome: `Terra ${i}`,
    gente: 1,
  })),
);
const N = nomesDoMapa();
const motor = criarMotor({ lon: -5, lat: 40, zoom: 1 }, false);
definirTerras(motor, terras);
atualizar(motor, {
  marcas: marcasDe(terras, -1, 16384),
  nomes: { N, G: pintarGlifos(N, pincelFalso, 1, CORES_NOMES.claro), alfaHalo: 1 },
  eu: seguir(LISBOA),
  caixasUI: [0, 0, 390, 108],
});
for (const { fazer } of CAMADAS) guardarCamada(motor, fazer());
receberContexto(motor, glFalso());

const times = new Float64Array(FRAMES);

function dragToAndFro() {
  for (let frame = 0; frame < FRAMES; frame++) {
    arrastar(motor, frame % 40 < 20 ? 1 : -1, 0);
    clock += 16;
    const start = performance.now();
    nextFrame?.(clock);
    times[frame] = performance.now() - start;
  }
}

function heapKb(): number {
  if (!globalThis.gc) throw new Error('Run this with `npm run bench`.');
  globalThis.gc();
  return process.memoryUsage().heapUsed / 1000;
}

export function measureGlobe(): Figure[] {
  // A first round lets the optimiser settle.
  for (const zoom of ZOOMS) {
    motor.movimento.vista.zoom = zoom;
    dragToAndFro();
  }
  const rounds = ZOOMS.map((zoom) => {
    motor.movimento.vista.zoom = zoom;
    const before = heapKb();
    dragToAndFro();
    return { growth: heapKb() - before, ms: median(times) };
  });
  return [
    {
      name: `Globe frame, ${PLACES} places (median, slowest zoom)`,
      value: Math.max(...rounds.map(({ ms }) => ms)),
      budget: BUDGET_MS,
      unit: 'ms',
    },
    {
      name: `Globe heap growth over ${FRAMES} frames`,
      value: Math.max(...rounds.map(({ growth }) => growth)),
      budget: HEAP_NOISE_KB,
      unit: 'kB',
    },
  ];
}
