// GLSL ES 1.00, which every context speaks.
//
// Every uniform must reach the picture. A driver drops one that does not, and on a phone expo-gl
// writes to its null location as if to location 0, which overwrites some other uniform.

const PRECISAO = `
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif`;

const NA_SUPERFICIE = `
uniform mat4 mvp;
uniform mat4 modelo;
varying vec3 vNormal;
varying vec3 vPosicao;

void colocar(vec3 posicao) {
  vNormal = (modelo * vec4(posicao, 0.0)).xyz;
  vPosicao = (modelo * vec4(posicao, 1.0)).xyz;
  gl_Position = mvp * vec4(posicao, 1.0);
}`;

const LUZ = `${PRECISAO}
uniform vec3 luz;
uniform float camZ;
uniform float curva;
uniform float forcaQuente;
uniform float alfa;
varying vec3 vNormal;
varying vec3 vPosicao;

vec3 paraOOlho() {
  return normalize(vec3(0.0, 0.0, camZ) - vPosicao);
}

float claridade(float incidencia) {
  return pow(clamp(0.5 * incidencia + 0.5, 0.0, 1.0), curva);
}

// Dusk: the band between light and shade shifts towards red without darkening.
vec3 aquecer(vec3 cor, float incidencia) {
  float banda = smoothstep(-0.05, 0.30, incidencia) * (1.0 - smoothstep(0.30, 0.78, incidencia));
  return mix(cor, clamp(cor * vec3(1.22, 1.02, 0.84), 0.0, 1.0), banda * forcaQuente);
}`;

/** Sea and land, lit in two tones or in three. */
export const SOLIDO = {
  vertice: `${NA_SUPERFICIE}
attribute vec3 pos;

void main() {
  colocar(pos);
}`,
  fragmento: `${LUZ}
uniform vec3 cA;
uniform vec3 cB;
uniform vec3 cC;
uniform float temMeio;
uniform float brilho;
uniform float brilhoExp;

void main() {
  vec3 n = normalize(vNormal);
  vec3 olho = paraOOlho();
  if (dot(n, olho) <= 0.0) discard;
  vec3 l = normalize(luz);
  float incidencia = dot(n, l);
  float t = claridade(incidencia);
  vec3 tresTons = t < 0.5 ? mix(cC, cB, 2.0 * t) : mix(cB, cA, 2.0 * t - 1.0);
  vec3 cor = aquecer(mix(mix(cB, cA, t), tresTons, temMeio), incidencia);
  float reflexo = pow(max(dot(n, normalize(l + olho)), 0.0), brilhoExp) * brilho;
  gl_FragColor = vec4(cor + reflexo, alfa);
}`,
};

/** One flat, premultiplied colour. */
export const LINHA = {
  vertice: `
attribute vec3 pos;
uniform mat4 mvp;

void main() {
  gl_Position = mvp * vec4(pos, 1.0);
}`,
  fragmento: `
precision mediump float;
uniform vec3 cA;
uniform float alfa;

void main() {
  gl_FragColor = vec4(cA * alfa, alfa);
}`,
};

/** Lines of a constant width in pixels. `meia` must have one precision in both stages, or they do not link. */
export const FITA = {
  vertice: `
attribute vec3 pos;
attribute vec3 outro;
attribute float lado;
uniform mat4 mvp;
uniform vec2 ecra;
uniform mediump float meia;
varying float vAfastamento;

void main() {
  vec4 a = mvp * vec4(pos, 1.0);
  vec4 b = mvp * vec4(outro, 1.0);
  vec2 meioEcra = 0.5 * ecra;
  vec2 peca = (b.xy / b.w - a.xy / a.w) * meioEcra;
  vec2 direcao = peca / max(length(peca), 0.000001);
  vAfastamento = lado * meia;
  gl_Position = vec4(a.xy + vec2(-direcao.y, direcao.x) * vAfastamento / meioEcra * a.w, a.zw);
}`,
  fragmento: `
precision mediump float;
uniform vec3 cA;
uniform float alfa;
uniform mediump float meia;
varying float vAfastamento;

void main() {
  float a = alfa * clamp(meia - abs(vAfastamento), 0.0, 1.0);
  gl_FragColor = vec4(cA * a, a);
}`,
};

/** Sprites already placed on the screen. Medium precision cannot address every texel of a tall sheet. */
export const MARCA = {
  vertice: `
attribute vec2 pos;
attribute vec2 uv;
attribute float vis;
varying vec2 vUv;
varying float vVis;

void main() {
  vUv = uv;
  vVis = vis;
  gl_Position = vec4(pos, 0.0, 1.0);
}`,
  fragmento: `${PRECISAO}
uniform sampler2D folha;
varying vec2 vUv;
varying float vVis;

void main() {
  gl_FragColor = texture2D(folha, vUv) * vVis;
}`,
};

/** Municipalities, each in the colour of its own texel. */
export const CORO = {
  vertice: `${NA_SUPERFICIE}
attribute vec3 pos;
attribute float idx;
uniform float nCores;
varying float vTexel;

void main() {
  vTexel = (idx + 0.5) / nCores;
  colocar(pos);
}`,
  fragmento: `${LUZ}
uniform sampler2D cores;
varying float vTexel;

void main() {
  vec3 n = normalize(vNormal);
  if (dot(n, paraOOlho()) <= 0.0) discard;
  float incidencia = dot(n, normalize(luz));
  vec3 cor = texture2D(cores, vec2(vTexel, 0.5)).rgb * mix(0.86, 1.0, claridade(incidencia));
  gl_FragColor = vec4(aquecer(cor, incidencia), alfa);
}`,
};
