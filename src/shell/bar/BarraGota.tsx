import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  useDerivedValue,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { ALTURA_DA_BARRA } from '@/core/navigation/barra';
import type { ResumoDoPasse } from '@/core/navigation/resumoDoPasse';
import { TabIcon } from '@/ui/icons/TabIcon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { alfa } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CrachaDoNivel } from './CrachaDoNivel';
import { FOLGA_EM_CIMA } from './desenho';
import { FormaDaBarra } from './FormaDaBarra';
import {
  centroDoSeparador,
  type Geometria,
  LEVANTA,
  larguraDoRotulo,
  larguraDoSeparador,
  TOPO_DA_BARRA,
} from './geometria';
import { type ItemDaBarra, Separador } from './Separador';

/** The drop's centre when it has sunk out of sight into the strip. */
const GOTA_AFUNDADA = TOPO_DA_BARRA + 26;

type Props = {
  itens: ItemDaBarra[];
  activo: number;
  geom: Geometria;
  /** The bottom safe-area inset. */
  fundo: number;
  aoFalar: () => void;
  rotuloFalar: string;
  resumo: ResumoDoPasse | null;
};

/** The drop sinks where it was, slides under the strip and pops up at `destino`. */
function useGota(destino: number) {
  const x = useSharedValue(destino);
  const sobe = useSharedValue(1);
  const cy = useDerivedValue(() => GOTA_AFUNDADA - LEVANTA * sobe.get());

  useEffect(() => {
    // The library's default mass of 4 would leave these springs wobbling for seconds.
    const saltar = withSpring(1, { damping: 9, stiffness: 140, mass: 1 });
    sobe.set(withSequence(withTiming(0, { duration: 140 }), withDelay(170, saltar)));
    x.set(withDelay(120, withSpring(destino, { damping: 16, stiffness: 150, mass: 1 })));
  }, [destino, x, sobe]);

  return { x, cy, sobe };
}

export function BarraGota({ itens, activo, geom, fundo, aoFalar, rotuloFalar, resumo }: Props) {
  const { tokens } = useTheme();
  const { isRtl } = useLocaleControl();
  const centro = centroDoSeparador(geom, activo);
  // The row of tabs mirrors by itself; the drawing does not.
  const { x, cy, sobe } = useGota(isRtl ? geom.width - centro : centro);
  const altura = TOPO_DA_BARRA + ALTURA_DA_BARRA + fundo;
  const folga = Math.min(FOLGA_EM_CIMA, (useWindowDimensions().width - geom.width) / 2);

  const rotulos = itens.map((item) => item.rotulo);
  const separadores = itens.map((item, indice) => (
    <Separador
      key={item.key}
      item={item}
      largura={larguraDoSeparador(geom, indice)}
      fundo={fundo}
      larguraDoRotulo={larguraDoRotulo(geom, rotulos, indice)}
      focused={indice === activo}
      sobe={sobe}
      cracha={item.passe && <CrachaDoNivel resumo={resumo} />}
    />
  ));

  return (
    <View style={[styles.desenho, { height: altura }]}>
      <FormaDaBarra width={geom.width} height={altura} folga={folga} x={x} cy={cy} />
      {separadores.slice(0, geom.nEsq)}
      <View style={[styles.falar, { width: geom.meio }]}>
        <Pressable
          aria-label={rotuloFalar}
          onPress={aoFalar}
          className="h-12 w-12 items-center justify-center rounded-full bg-primary pt-1.5"
          style={{ boxShadow: `0 0 10px ${alfa(tokens.primary, 0.45)}` }}
        >
          <TabIcon name="chat" color={tokens.onPrimary} focused />
        </Pressable>
        {/* For the eye and the pointer: a screen reader and the keyboard stop at the button. */}
        <Pressable
          aria-hidden
          tabIndex={-1}
          semBrilho
          onPress={aoFalar}
          className="flex-1 items-center self-stretch pt-1"
        >
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            className="font-bold text-[10.5px] text-primary"
          >
            {rotuloFalar}
          </Text>
        </Pressable>
      </View>
      {separadores.slice(geom.nEsq)}
    </View>
  );
}

const styles = StyleSheet.create({
  desenho: {
    flexDirection: 'row',
    paddingTop: TOPO_DA_BARRA,
    pointerEvents: 'box-none',
  },
  falar: { alignItems: 'center', marginTop: 8 - TOPO_DA_BARRA },
});
