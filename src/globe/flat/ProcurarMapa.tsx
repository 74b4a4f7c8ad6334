/*
 * Shows the flat globe with a line of text below it that gives the view's position, zoom and level
 * of detail. The globe is loaded lazily once the canvas is ready, with an empty box of the same
 * size holding its place. The globe reports its view through `setVista`, which renders the text
 * again.
 */
import { type ComponentType, lazy, Suspense, useState } from 'react';
import { View } from 'react-native';
import { prepareCanvas } from '@/platform/display/canvas';
import { Screen } from '@/ui/screen/Screen';
import { Text } from '@/ui/Text';
import { VISTA_INICIAL, type Vista } from '../camera/vista';
import { avisar } from '../diagnostico';
import { CAIXA_DO_GLOBO } from '../globo';
import type { GloboProps } from './Globo';
import { NIVEIS } from './niveis';
import { SemTela } from './SemTela';

async function carregarGlobo(): Promise<{ default: ComponentType<GloboProps> }> {
  try {
    await prepareCanvas();
    return { default: (await import('./Globo')).Globo };
  } catch (erro) {
    avisar(`globo plano por carregar (${erro})`);
    // A failure gives a component instead of a rejection, so `lazy` does not throw and the rest of
    // the screen stays.
    return { default: SemTela };
  }
}

/**
 * Made once for the module: a lazy component created during a render would be a new type each time
 * and would lose its state.
 */
const Globo = lazy(carregarGlobo);

function leituraDe({ lon, lat, zoom }: Vista): string {
  const leitura = `${lon.toFixed(1)}° · ${lat.toFixed(1)}° · ×${zoom.toFixed(1)}`;
  // The highest level is tested first. Zoom 12.5 at -9.14, 38.7 reads "-9.1° · 38.7° · ×12.5 ·
  // distritos".
  if (zoom >= NIVEIS.concelhos) return `${leitura} · concelhos`;
  return zoom >= NIVEIS.regioes ? `${leitura} · distritos` : leitura;
}

/** A diagnostic screen, reached only by its address, and so not translated. */
export function ProcurarMapa() {
  const [vista, setVista] = useState<Vista>(VISTA_INICIAL);
  return (
    <Screen>
      <Text role="heading" className="font-display text-xl text-ink">
        Explorar massagistas
      </Text>
      <View className="items-center">
        <Suspense fallback={<View style={CAIXA_DO_GLOBO} />}>
          <Globo onVista={setVista} />
        </Suspense>
      </View>
      <Text className="mt-2 text-center text-muted text-sm">{leituraDe(vista)}</Text>
    </Screen>
  );
}
