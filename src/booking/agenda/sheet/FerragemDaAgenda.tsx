/*
 * Draws the sheet's ring binding as one SVG, painted in layers from back to front.
 * `caminhosDasArgolas` supplies each layer's path from the sheet's width and the door's side, and
 * the theme supplies colours and opacities. Clip paths make the rings seem to pass behind the
 * paper's edge and into the holes.
 */
import { useId } from 'react';
import { View } from 'react-native';
import Svg, { ClipPath, Defs, FeGaussianBlur, Filter, G, LinearGradient, Path, Stop } from 'react-native-svg';
import { misturar } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ALTURA_DA_FERRAGEM, caminhosDasArgolas } from './argolas';

/**
 * The two values of `furo` are the opacities at the top and bottom of a hole's gradient.
 */
const OPACIDADES = {
  light: { sombra: 0.13, furo: [0.35, 0.08], rebordo: 0.22, contorno: 0.7, noFuro: 0.32, brilho: 0.65 },
  dark: { sombra: 0.26, furo: [0.65, 0.22], rebordo: 0.5, contorno: 0.45, noFuro: 0.5, brilho: 0.35 },
};
/**
 * User-space units tie the gradients to the drawing's own y values: the metal runs from 4 to 28,
 * which is the full height of a ring's ellipse (centre 16, radius 12).
 */
const VERTICAL = { gradientUnits: 'userSpaceOnUse', x1: 0, x2: 0 } as const;

/** Seven bronze rings that rise from behind the sheet and come down into its holes. */
export function FerragemDaAgenda({ largura, lado }: { largura: number; lado: number }) {
  const { name, tokens } = useTheme();
  // Prefixes the clip, filter and gradient ids, which are looked up by name, so that two instances
  // do not share them.
  const id = useId();
  // With `lado` 41 the first ring's centre is at 12 + 20.5 = 32.5 and the next 47 further, so each
  // stands over a column of doors.
  const caminhos = caminhosDasArgolas(largura, lado);

  const opacidade = OPACIDADES[name];
  const claro = misturar(tokens.bronze, '#ffffff', name === 'dark' ? 0.3 : 0.42);
  const escuro = misturar(tokens.bronze, '#000000', 0.34);
  const contorno = name === 'dark' ? 'black' : escuro;

  // Order matters here. The metal stroke of 3 covers the outline of 4.6 and leaves 0.8 showing on
  // each side. The rings are then drawn again in translucent black, clipped to the holes, to
  // darken the part inside them.
  return (
    <View aria-hidden className="pointer-events-none absolute top-0">
      <Svg width={largura} height={ALTURA_DA_FERRAGEM}>
        <Defs>
          <ClipPath id={`${id}papel`}>
            <Path d={caminhos.papel} />
          </ClipPath>
          <ClipPath id={`${id}aVista`}>
            <Path d={caminhos.aVista} />
          </ClipPath>
          <ClipPath id={`${id}furos`}>
            <Path d={caminhos.furos} />
          </ClipPath>
          <Filter id={`${id}desfoque`} y="-100%" height="300%">
            <FeGaussianBlur stdDeviation={3} />
          </Filter>
          <LinearGradient id={`${id}fundo`} {...VERTICAL} y1={20} y2={28}>
            <Stop offset={0} stopColor="black" stopOpacity={opacidade.furo[0]} />
            <Stop offset={1} stopColor="black" stopOpacity={opacidade.furo[1]} />
          </LinearGradient>
          <LinearGradient id={`${id}metal`} {...VERTICAL} y1={4} y2={28}>
            <Stop offset={0} stopColor={claro} />
            <Stop offset={0.5} stopColor={tokens.bronze} />
            <Stop offset={1} stopColor={escuro} />
          </LinearGradient>
        </Defs>

        <G clipPath={`url(#${id}papel)`}>
          <Path
            d={caminhos.sombras}
            fill="black"
            fillOpacity={opacidade.sombra}
            filter={`url(#${id}desfoque)`}
          />
        </G>
        <Path d={caminhos.furos} fill={`url(#${id}fundo)`} />
        <G fill="none" strokeLinecap="round">
          <Path d={caminhos.rebordos} stroke="black" strokeOpacity={opacidade.rebordo} strokeWidth={1.2} />
          <G clipPath={`url(#${id}aVista)`}>
            <Path
              d={caminhos.argolas}
              stroke={contorno}
              strokeOpacity={opacidade.contorno}
              strokeWidth={4.6}
            />
            <Path d={caminhos.argolas} stroke={`url(#${id}metal)`} strokeWidth={3} />
          </G>
          <G clipPath={`url(#${id}furos)`}>
            <Path d={caminhos.argolas} stroke="black" strokeOpacity={opacidade.noFuro} strokeWidth={4.8} />
          </G>
          <Path d={caminhos.brilhos} stroke="white" strokeOpacity={opacidade.brilho} strokeWidth={1.3} />
        </G>
      </Svg>
    </View>
  );
}
