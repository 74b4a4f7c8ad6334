import type { GL } from '../gl/programas';
import { GLOBO } from '../globo';

const nada = () => undefined;
const objeto = () => ({});

const SEM_EFEITO =
  `activeTexture attachShader bindBuffer bindTexture blendFuncSeparate bufferData bufferSubData clear
  clearColor compileShader deleteBuffer deleteTexture depthMask disable disableVertexAttribArray drawArrays enable
  enableVertexAttribArray endFrameEXP linkProgram shaderSource texImage2D texParameteri texSubImage2D uniform1f
  uniform1i uniform2f uniform3fv uniformMatrix4fv useProgram vertexAttribPointer viewport`.split(/\s+/);

/** A context that accepts every call and draws nothing. `aMais` replaces the calls to be watched. */
export function glFalso(aMais: Partial<GL> = {}): GL {
  const gl: Partial<GL> = {
    ...Object.fromEntries(SEM_EFEITO.map((nome) => [nome, nada])),
    drawingBufferWidth: GLOBO.W,
    drawingBufferHeight: GLOBO.H,
    createBuffer: objeto,
    createProgram: objeto,
    createShader: objeto,
    createTexture: objeto,
    getShaderParameter: () => true,
    getProgramParameter: () => true,
    getParameter: () => 4096,
    getAttribLocation: (_, nome) => ({ pos: 0, lado: 2, vis: 2 })[nome] ?? 1,
    getUniformLocation: (_, nome) => nome,
    ...aMais,
  };
  return gl as GL;
}
