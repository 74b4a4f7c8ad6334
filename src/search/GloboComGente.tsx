import { lazy, Suspense } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { TOPO_DA_FOLHA } from '@/globe/camera/alvos';
import type { Vista } from '@/globe/camera/vista';
import type { ComandosDoGlobo } from '@/globe/engine/comandos';
import { CAIXA_DO_GLOBO, GLOBO } from '@/globe/globo';
import { LotusDoGlobo } from '@/globe/overlays/LotusDoGlobo';
import type { PontoPartilhado } from '@/globe/overlays/usePontoPartilhado';
import { vistaDaRegiao } from './mode/regiao';
import type { Procura } from './useProcura';

const Globo3D = lazy(() => import('@/globe/Globo3D').then((modulo) => ({ default: modulo.Globo3D })));

// No marker or name is drawn under these boxes (left, top, width, height). Move one with its overlay.
const SOB_A_FOLHA = [0, TOPO_DA_FOLHA - 6, GLOBO.W, GLOBO.H];

/** The legend is measured: on a short phone a taller box would hide the marker over Portugal in the first view. */
function sobOsControlos(largura: number, altura: number, alturaDaLegenda: number): number[] {
  const corte = (GLOBO.W - largura) / 2;
  const barraEFichas = [0, 0, GLOBO.W, 108];
  const botoes = [328 - corte, altura - 222, 62, 186];
  const legenda = [8 + corte, altura - 36 - alturaDaLegenda, 206, alturaDaLegenda];
  const bordaDoPainel = [0, altura - 26, GLOBO.W, GLOBO.H];
  return [...barraEFichas, ...botoes, ...legenda, ...bordaDoPainel];
}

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

/** The globe itself. It reads its first view only once, so it waits for the stored region. */
export function GloboComGente({
  procura,
  largura,
  altura,
  alturaDaLegenda,
  naAncora,
  onGlobo,
  onVista,
}: GloboComGenteProps) {
  const { regiaoGuardada, mapa, resumo, zonas, neon, eu } = procura;
  const lotus = useSharedValue(1);

  return (
    <View
      className="self-center [direction:ltr]"
      style={CAIXA_DO_GLOBO}
      onTouchEnd={zonas.folha ? semClique : undefined}
    >
      <Suspense>
        {regiaoGuardada && (
          <Globo3D
            ref={onGlobo}
            vistaInicial={vistaDaRegiao(regiaoGuardada)}
            rodarSozinho={regiaoGuardada.modo === 'mundo'}
            terras={mapa?.terras}
            porConcelho={resumo?.porConcelho}
            neon={neon}
            eu={eu}
            ancora={zonas.folha?.zona}
            naAncora={naAncora}
            caixasUI={zonas.folha ? SOB_A_FOLHA : sobOsControlos(largura, altura, alturaDaLegenda)}
            lotus={lotus}
            onVista={onVista}
            onToque={zonas.tocar}
            onZona={zonas.abrirFolha}
          />
        )}
      </Suspense>
      <LotusDoGlobo alfa={lotus} />
    </View>
  );
}
