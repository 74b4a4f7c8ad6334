// Turns the globe's props and the theme into what the engine draws.
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { cor } from '../cor';
import { tentar } from '../diagnostico';
import { GLOBO, type LonLat } from '../globo';
import { marcarComGente, type NomesDoMapa } from '../layout/nomesDoMapa';
import { CLARO, converterCores, ESCURO } from '../paletas';
import type { Pinceis } from '../sheets/carregarPinceis';
import { discoDoPonto } from '../sheets/discoDoPonto';
import { CORES_NOMES, pintarGlifos } from '../sheets/glifos';
import { PALETA_CLARA, PALETA_ESCURA } from '../sheets/sprites';
import { usePinceis } from '../sheets/usePinceis';
import { paisesComGente } from '../zones/paises';
import type { Terras } from '../zones/terras';
import { montar } from './montar';
import {
  atualizar,
  definirMarcas,
  definirTerras,
  type Escolha,
  type Motor,
  pedirQuadro,
  seguir,
} from './motor';
import { acenderNeon } from './neon';

/**
 * All parts are optional, and `useConteudo` fills the gaps. `porConcelho` and `caixasUI` are
 * compared by identity, so an array built anew on each render is sent to the motor each time; `eu`
 * and `ancora` are compared by their coordinates.
 */
export interface ConteudoDoGlobo {
  terras?: Terras | null;
  /** People per municipality, in layer order. */
  porConcelho?: Int32Array | null;
  /** Outlines the zone under a point for a few seconds, again with each new `vez`. */
  neon?: (LonLat & { vez: number }) | null;
  /** Where the user is. The pin pulses again with each new `vez`. */
  eu?: (LonLat & { vez?: number }) | null;
  /** A point whose place on screen is written to `naAncora`. */
  ancora?: LonLat | null;
  /** How much of the frame's height the screen shows, around its middle. */
  altura?: number;
  /** Where the screen's own controls cover the globe: left, top, width and height of each, in points. */
  caixasUI?: readonly number[] | null;
}

/**
 * Keeps the motor's markers in step with the places, the chosen one, the brushes and the theme.
 */
function useMarcas(
  motor: Motor,
  terras: Terras | null,
  escolhida: number,
  pinceis: Pinceis | null,
  escuro: boolean,
) {
  // The effect below depends on this object by identity. Without the memo, a render that changed
  // nothing here could paint the labels again.
  const oficina = useMemo(
    () =>
      pinceis && { pincel: pinceis.marcas, e: pinceis.pixel, paleta: escuro ? PALETA_ESCURA : PALETA_CLARA },
    [pinceis, escuro],
  );
  useEffect(() => {
    // With no places the markers are cleared at once, without waiting for the brushes. With places
    // but no brushes yet, the motor keeps what it has.
    if (!terras?.n) return atualizar(motor, { marcas: null });
    if (oficina) tentar('etiquetas por pintar', () => definirMarcas(motor, terras, oficina, escolhida));
  }, [motor, terras, oficina, escolhida]);
}

function useNomes(
  motor: Motor,
  N: NomesDoMapa | null,
  terras: Terras | null,
  pinceis: Pinceis | null,
  escuro: boolean,
) {
  // The glyphs depend on the theme and the brushes but not on the places, which have their own
  // effect below. If painting gives nothing, the motor keeps the names it had.
  useEffect(() => {
    if (!N || !pinceis) return;
    const cores = escuro ? CORES_NOMES.escuro : CORES_NOMES.claro;
    const G = tentar('nomes por pintar', () => pintarGlifos(N, pinceis.nomes, pinceis.pixel, cores));
    if (G) atualizar(motor, { nomes: { N, G, alfaHalo: cores.alfaHalo } });
  }, [motor, N, pinceis, escuro]);

  // New places change which countries are marked, not how names look, so the glyphs are not
  // painted again. Without places an empty set is passed.
  useEffect(() => {
    if (!N) return;
    tentar('países com gente por contar', () =>
      marcarComGente(N, terras ? paisesComGente(terras) : new Set()),
    );
    // The marks are set on `N` itself and `atualizar` is not called, so the picture has to be
    // asked for here.
    pedirQuadro(motor);
  }, [motor, N, terras]);
}

function useSeguido(motor: Motor, qual: 'eu' | 'ancora', ponto: LonLat | null | undefined) {
  // The numbers, not the object, are the dependencies: a new object with the same coordinates does
  // not start the following again.
  const lon = ponto?.lon;
  const lat = ponto?.lat;
  useEffect(() => {
    const seguido = lon === undefined || lat === undefined ? null : seguir({ lon, lat });
    // Once the point is gone `quadro` no longer writes its position, so the opacity is set to 0
    // here. Otherwise the view would stay where it was last seen.
    if (!seguido) motor.ouvintes[qual === 'eu' ? 'pino' : 'naAncora']?.a.set(0);
    atualizar(motor, { [qual]: seguido });
  }, [motor, qual, lon, lat]);
}

export function useConteudo(motor: Motor, conteudo: ConteudoDoGlobo, escolha: Escolha | null): void {
  const { terras = null, porConcelho = null, neon, eu, ancora, altura = GLOBO.H, caixasUI } = conteudo;
  const { name, tokens } = useTheme();
  const { primary, primaryGlow } = tokens;
  const escuro = name === 'dark';
  const ativo = useEcraAtivo();
  const { scale: pixel } = useWindowDimensions();
  const pinceis = usePinceis(pixel);
  const [nomes, setNomes] = useState<NomesDoMapa | null>(null);

  // Effects run in the order they are written, so on mounting `montar` gets the motor before the
  // updates below. The names arrive later through `setNomes`, and that render sets off `useNomes`.
  useEffect(() => montar(motor, setNomes), [motor]);
  useEffect(() => atualizar(motor, { ativo }), [motor, ativo]);
  useEffect(() => atualizar(motor, { altura }), [motor, altura]);
  useEffect(() => atualizar(motor, { caixasUI: caixasUI ?? [] }), [motor, caixasUI]);
  // A new object for each change is what makes `pintarConcelhos` paint again.
  useEffect(() => atualizar(motor, { coropleto: { porConcelho, escuro } }), [motor, porConcelho, escuro]);
  useEffect(() => atualizar(motor, { disco: discoDoPonto(pixel, primary) }), [motor, pixel, primary]);
  useEffect(() => {
    atualizar(motor, { cores: converterCores(escuro ? ESCURO : CLARO), neonCor: cor(primaryGlow) });
  }, [motor, escuro, primaryGlow]);
  useEffect(() => definirTerras(motor, terras), [motor, terras]);

  // An index holds only for the list it was taken from. If the choice was made in an earlier
  // `terras`, index 5 could now be another place, so -1 is passed for no choice.
  useMarcas(motor, terras, escolha && escolha.T === terras ? escolha.i : -1, pinceis, escuro);
  useNomes(motor, nomes, terras, pinceis, escuro);
  useSeguido(motor, 'eu', eu);
  useSeguido(motor, 'ancora', ancora);

  // As an effect event this reads the latest `neon` without being a dependency, so `vez` alone
  // decides when the outline lights.
  const acender = useEffectEvent(() => neon && acenderNeon(motor, neon));
  const vezDoNeon = neon?.vez;
  useEffect(() => {
    // The test is against undefined because a `vez` of 0 counts too. Going from 3 to 4 lights it
    // again, while a new point with the same `vez` does not.
    if (vezDoNeon !== undefined) acender();
  }, [vezDoNeon]);
}
