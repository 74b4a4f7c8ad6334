/*
 * Compiles and links the shader programs and looks up their locations, so that drawing code can
 * address attributes and uniforms by name. `programas` passes each pair of sources with its
 * uniform names to `ligar`, which throws when a stage or the link fails. Programs and locations
 * belong to the context they were made on, so a new context needs a new set.
 */
import { CORO, FITA, LINHA, MARCA, SOLIDO } from './shaders';

export type GL = WebGLRenderingContext & { endFrameEXP(): void };

const ATRIBUTOS = ['pos', 'outro', 'lado', 'uv', 'vis', 'idx'] as const;

/** A linked program with its locations: -1 for an attribute and null for a uniform that it lacks. */
export type Programa<Uniforme extends string> = Record<(typeof ATRIBUTOS)[number], number> & {
  p: WebGLProgram;
  u: Record<Uniforme, WebGLUniformLocation | null>;
};

function compilar(L: GL, tipo: number, fonte: string): WebGLShader {
  const shader = L.createShader(tipo);
  if (!shader) throw new Error('shader nao criado');
  L.shaderSource(shader, fonte);
  L.compileShader(shader);
  // The log can be null or empty, and `||` covers both.
  if (!L.getShaderParameter(shader, L.COMPILE_STATUS))
    throw new Error(`shader: ${L.getShaderInfoLog(shader) || '?'}`);
  return shader;
}

/**
 * The `const` type parameter keeps the names as literals, so reading a uniform that was not listed
 * is a type error.
 */
function ligar<const Uniforme extends string>(
  L: GL,
  { vertice, fragmento }: typeof SOLIDO,
  uniformes: readonly Uniforme[],
): Programa<Uniforme> {
  const p = L.createProgram();
  if (!p) throw new Error('programa nao criado');
  L.attachShader(p, compilar(L, L.VERTEX_SHADER, vertice));
  L.attachShader(p, compilar(L, L.FRAGMENT_SHADER, fragmento));
  L.linkProgram(p);
  if (!L.getProgramParameter(p, L.LINK_STATUS)) throw new Error(`programa: ${L.getProgramInfoLog(p) || '?'}`);
  return {
    p,
    ...Object.fromEntries(ATRIBUTOS.map((nome) => [nome, L.getAttribLocation(p, nome)])),
    u: Object.fromEntries(uniformes.map((nome) => [nome, L.getUniformLocation(p, nome)])),
  } as Programa<Uniforme>;
}

/**
 * Shared by `solido` and `coro`, which lets `iluminar` take either.
 */
const DA_LUZ = ['mvp', 'modelo', 'alfa', 'luz', 'curva', 'forcaQuente', 'camZ'] as const;

export type ProgramaIluminado = Programa<(typeof DA_LUZ)[number]>;

export function programas(L: GL) {
  return {
    solido: ligar(L, SOLIDO, [...DA_LUZ, 'cA', 'cB', 'cC', 'temMeio', 'brilho', 'brilhoExp']),
    linha: ligar(L, LINHA, ['mvp', 'cA', 'alfa']),
    fita: ligar(L, FITA, ['mvp', 'cA', 'alfa', 'ecra', 'meia']),
    marca: ligar(L, MARCA, ['folha']),
    coro: ligar(L, CORO, [...DA_LUZ, 'cores', 'nCores']),
  };
}
