import { lazy, Suspense } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import type { Vista } from '@/globe/camera/vista';
import type { ComandosDoGlobo } from '@/globe/engine/comandos';
import { caixaAoMeioDe, GLOBO } from '@/globe/globo';
import { LotusDoGlobo } from '@/globe/overlays/LotusDoGlobo';
import type { PontoPartilhado } from '@/globe/overlays/usePontoPartilhado';
import { sobAFolha, sobOsControlos } from './overlays/caixas';
import type { Procura } from './useProcura';

const Globo3D = lazy(() => import('@/globe/Globo3D').then((modulo) => ({ default: modulo.Globo3D })));

/** A browser ends a long press with a click, on whatever the sheet has put under the finger by then. */
function semClique(toque: GestureResponderEvent) {
  if (toque.cancelable) toque.preventDefault();
}

interface GloboComGenteProps {
  procura: Procura;
  largura: number;
  altura: number;
  alturaDaLegenda: number;
  naAncora: PontoPartilhado;
  onGlobo: (globo: ComandosDoGlobo | null) => void;
  onVista: (vista: Vista) => void;
}

/** The globe itself. It reads its first view only once, and so waits for it. */
export function GloboComGente({
  procura,
  largura,
  altura,
  alturaDaLegenda,
  naAncora,
  onGlobo,
  onVista,
}: GloboComGenteProps) {
  const { vistaInicial, regiao, mapa, resumo, zonas, neon, eu } = procura;
  const lotus = useSharedValue(1);

  return (
    <View
      className="self-center overflow-hidden [direction:ltr]"
      style={{ width: GLOBO.W, height: (GLOBO.H + altura) / 2 }}
      onTouchEnd={zonas.folha ? semClique : undefined}
    >
      <View style={caixaAoMeioDe(altura)}>
        <Suspense>
          {vistaInicial && (
            <Globo3D
              ref={onGlobo}
              vistaInicial={vistaInicial}
              rodarSozinho={regiao.modo === 'mundo'}
              terras={mapa?.terras}
              porConcelho={resumo?.porConcelho}
              neon={neon}
              eu={eu}
              ancora={zonas.folha?.zona}
              naAncora={naAncora}
              altura={altura}
              caixasUI={zonas.folha ? sobAFolha(altura) : sobOsControlos(largura, altura, alturaDaLegenda)}
              lotus={lotus}
              onVista={onVista}
              onToque={zonas.tocar}
              onZona={zonas.abrirFolha}
            />
          )}
        </Suspense>
        <LotusDoGlobo alfa={lotus} />
      </View>
    </View>
  );
}
