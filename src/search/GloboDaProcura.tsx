import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { CabecalhoDaProcura } from '@/client/search/CabecalhoDaProcura';
import { VISTA_INICIAL, type Vista } from '@/globe/camera/vista';
import type { ComandosDoGlobo } from '@/globe/engine/comandos';
import { GLOBO } from '@/globe/globo';
import { usePontoPartilhado } from '@/globe/overlays/usePontoPartilhado';
import { Screen } from '@/ui/screen/Screen';
import { Text } from '@/ui/Text';
import { FixedText } from '@/ui/theme/textScale';
import type { FiltrosPedidos } from './data/useFiltros';
import { GloboComGente } from './GloboComGente';
import { SobreOGlobo } from './overlays/SobreOGlobo';
import { PainelDaProcura } from './panel/PainelDaProcura';
import { type Procura, useProcura } from './useProcura';
import { GrupoDaFolha } from './zone/GrupoDaFolha';
import { useRolagem } from './zone/useRolagem';

/** For whoever tunes the globe, and so not translated. */
function leituraDoBanco({ lon, lat, zoom }: Vista, { mapa, zonas: { folha } }: Procura): string {
  return [
    `${lon.toFixed(1)}° · ${lat.toFixed(1)}° · ×${zoom.toFixed(1)}`,
    mapa && `${mapa.pontosFiltrados}/${mapa.pontos.length} pontos`,
    folha && `folha: ${folha.zona.nome} (${folha.est.pessoas})`,
  ]
    .filter(Boolean)
    .join(' · ');
}

export function GloboDaProcura({ banco, ...pedidos }: FiltrosPedidos & { banco: boolean }) {
  const [globo, setGlobo] = useState<ComandosDoGlobo | null>(null);
  const [vista, setVista] = useState<Vista>(VISTA_INICIAL);
  const [alturaDaLegenda, setAlturaDaLegenda] = useState(0);
  const procura = useProcura(pedidos, globo);
  const { rolo, moldura, ...rolagem } = useRolagem(procura.zonas);
  const naAncora = usePontoPartilhado();
  // A smaller phone crops the globe around its middle, but not what stands over it.
  const largura = Math.min(GLOBO.W, useWindowDimensions().width);
  const { folha } = procura.zonas;

  return (
    <Screen rolo={rolo} cabecalho={<CabecalhoDaProcura ativo="globo" />}>
      <View className="self-center" style={{ width: largura }}>
        <View style={{ height: rolagem.alturaDaCaixa }}>
          <FixedText>
            <GloboComGente
              procura={procura}
              largura={largura}
              altura={rolagem.alturaDoGlobo}
              alturaDaLegenda={alturaDaLegenda}
              naAncora={naAncora}
              onGlobo={setGlobo}
              onVista={setVista}
            />
            {folha ? (
              <GrupoDaFolha folha={folha} procura={procura} rolagem={rolagem} naAncora={naAncora} />
            ) : (
              <SobreOGlobo
                procura={procura}
                rolagem={rolagem}
                zoom={vista.zoom}
                onMedirLegenda={(event) => setAlturaDaLegenda(event.nativeEvent.layout.height)}
              />
            )}
          </FixedText>
        </View>
        {!folha && (
          <PainelDaProcura procura={procura} moldura={moldura} onMedirCartao={rolagem.medirCartao} />
        )}
        {banco && (
          <Text className="mt-2 text-center text-muted text-xs">{leituraDoBanco(vista, procura)}</Text>
        )}
      </View>
    </Screen>
  );
}
