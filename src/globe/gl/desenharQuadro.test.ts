/*
 * Draws frames with `desenharQuadro` on a fake WebGL context and reads back which layers were
 * drawn, in what order and with what opacity. The layers are built once, and each case uploads
 * them into a fresh scene, so it can leave some out and see what the frame falls back to. The last
 * tests compare where a coast and its line land on screen, and check the limits a scene assumes
 * when its queries fail.
 */
import { deUmaVez } from '../aosPoucos';
import { paraOEcra } from '../camera/camara';
import { CAMADAS } from '../engine/camadasDaCena';
import { naEsfera } from '../geometry/naEsfera';
import { R_LINHA, R_TERRA } from '../globo';
import { CLARO, converterCores } from '../paletas';
import { glFalso } from '../testing/glFalso';
import { criarCena, enviarCamada, type NomeDeCamada, pintarCoro } from './cena';
import { desenharQuadro } from './desenharQuadro';

const feitas = CAMADAS.map(({ fazer }) => deUmaVez(fazer()));

/** The draws of one frame, as "layer opacity". The shadow is what has opacity 0.24. */
function desenhos(zoom: number, { sem = [] as NomeDeCamada[], comCores = true } = {}): string {
  const feitos: string[] = [];
  let alfa = 0;
  let ligado: unknown;
  let posicoes: unknown;
  const L = glFalso({
    uniform1f: (nome, valor) => {
      if (nome === 'alfa') alfa = valor;
    },
    // WebGL ties an attribute to the buffer bound when its pointer is set. The fake copies that:
    // it remembers the last bind and keeps it at the call for location 0, so a draw can be traced
    // to its mesh.
    bindBuffer: (_, buffer) => {
      ligado = buffer;
    },
    vertexAttribPointer: (local) => {
      if (local === 0) posicoes = ligado;
    },
    drawArrays: () => {
      // `cena` is assigned further down, before the first draw calls this. A buffer that is in
      // neither map counts as `coro`.
      const nome = [...cena.solidas, ...cena.fitas].find(([, { pos }]) => pos === posicoes)?.[0] ?? 'coro';
      feitos.push(`${nome} ${Number(alfa.toFixed(3))}`);
    },
  });
  const cena = criarCena(L, 390, 470, 1);
  for (const camada of feitas) if (!sem.includes(camada.nome)) enviarCamada(cena, camada);
  if (comCores) pintarCoro(cena, new Uint8Array(4));
  desenharQuadro(cena, { lon: 0, lat: 0, zoom }, converterCores(CLARO));
  return feitos.join(', ');
}

// At 5.5 the municipalities are half faded in and the regions not at all; at 7.5 the regions are
// at half and the municipalities are complete.
test.each([
  [1, 'terra50a1 0.24, pt50 0.24', 'terra50a1 1, pt50 1', 'costa50a1 0.55, costaPT50 0.55'],
  [
    5.5,
    'terra50a1 0.24, coro 0.24',
    'terra50a1 1, faixaES 1, pt50 1, coro 0.5',
    'costa50a1 0.55, costaPT50 0.275, ptExterior 0.275',
  ],
  [
    7.5,
    'terraA1 0.24, coro 0.24',
    'terra50a1 1, terraA1 0.5, faixaES 1, coro 1',
    'costa50a1 0.275, costaA1 0.275, ptExterior 0.55',
  ],
  [
    28,
    'terraA1 0.24, coro 0.24',
    'terraA1 1, faixaES 1, coro 1',
    'costaA1 0.55, ptExterior 0.55, regioes 0.5, distritos 0.5, concelhos 0.175',
  ],
])('the layers drawn at zoom %d', (zoom, sombra, terra, fitas) => {
  expect(desenhos(zoom)).toBe(
    `mar 1, terra50fora 0.24, ${sombra}, terra50fora 1, ${terra}, costa50fora 0.55, ${fitas}`,
  );
});

test('the coarse world stands alone until the finer one is whole', () => {
  // `terra50a1` and `pt50` are uploaded here and still must not appear.
  expect(desenhos(4, { sem: ['terra50fora', 'costa50fora'] })).toBe(
    'mar 1, terra110 0.24, terra110 1, costa110 0.55',
  );
});

test('a crossfade waits for what it fades into', () => {
  // With neither `terraA1` nor the colours, both fades stay at 0, so zoom 9 must match zoom 1.
  expect(desenhos(9, { sem: ['terraA1'], comCores: false })).toBe(desenhos(1));
});

test('at the deepest zoom a coast line still lies on its coast', () => {
  const uniformMatrix4fv = jest.fn();
  const cena = criarCena(glFalso({ uniformMatrix4fv }), 390, 470, 1);
  desenharQuadro(cena, { lon: 0, lat: 0, zoom: 220 }, converterCores(CLARO));
  const [costa, linha] = [
    { x: 0, y: 0, a: 0 },
    { x: 0, y: 0, a: 0 },
  ];
  paraOEcra(cena.mvp, ...naEsfera(0.3, 0, R_TERRA), 390, 470, costa);
  paraOEcra(uniformMatrix4fv.mock.lastCall[2], ...naEsfera(0.3, 0, R_LINHA), 390, 470, linha);
  // One decimal allows a difference of less than 0.05 pixels.
  expect(linha.x).toBeCloseTo(costa.x, 1);
});

test('a context that refuses its size queries still makes a scene', () => {
  const getParameter = () => {
    throw new Error('recusado');
  };
  expect(criarCena(glFalso({ getParameter }), 390, 470, 1)).toMatchObject({
    maxTextura: 2048,
    bitsProfundidade: 0,
  });
});
