import { type LayoutChangeEvent, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { EstreiaNoGlobo } from '../arrivals/EstreiaNoGlobo';
import { ofertaDoGlobo } from '../data/filtrar';
import type { Procura } from '../useProcura';
import { emLinha } from '../zone/frases';
import type { Rolagem } from '../zone/useRolagem';
import { AvisoDoCartao, AvisoDoGlobo } from './avisos';
import { BarraDoGlobo } from './BarraDoGlobo';
import { ChipsDoGlobo } from './ChipsDoGlobo';
import { ControlosDoGlobo } from './ControlosDoGlobo';
import { LegendaDoGlobo } from './LegendaDoGlobo';

const PASSO_DO_ZOOM = 1.8;
/** From here on the municipalities show their colours. */
const ZOOM_DA_LEGENDA = 5;
const SEM_OFERTA = { servicos: [], certs: [] };

/** What floats over the globe while no sheet is open, bottom to top. */
export function SobreOGlobo({
  procura,
  rolagem,
  zoom,
  onMedirLegenda,
}: {
  procura: Procura;
  rolagem: Rolagem;
  zoom: number;
  /** The view of the legend, or of the banner in its place. */
  onMedirLegenda: (event: LayoutChangeEvent) => void;
}) {
  const t = useTranslations('globoProcura');
  const { globo, gente, filtros, faixa, aviso, regiao, irParaRegiao } = procura;
  const { cartao } = procura.zonas;
  const oferta = gente ? ofertaDoGlobo(gente) : SEM_OFERTA;

  return (
    <>
      {/* The map keeps these corners free of markers, and it is never mirrored. */}
      <View pointerEvents="box-none" className="absolute inset-0 [direction:ltr]">
        <View pointerEvents="box-none" className="absolute bottom-9 left-3 w-49" onLayout={onMedirLegenda}>
          {faixa ? (
            <EstreiaNoGlobo
              texto={t('estreia', { n: faixa.n, zona: faixa.nome })}
              onPress={procura.abrirFaixa}
            />
          ) : (
            <LegendaDoGlobo perto={zoom >= ZOOM_DA_LEGENDA} />
          )}
        </View>
        <ControlosDoGlobo
          onPerto={procura.onPerto}
          onMais={() => globo?.zoomPor(PASSO_DO_ZOOM)}
          onMenos={() => globo?.zoomPor(1 / PASSO_DO_ZOOM)}
          onRepor={() => irParaRegiao(regiao)}
        />
      </View>
      <ChipsDoGlobo
        {...oferta}
        ativo={filtros.servico}
        cert={filtros.cert}
        onEscolher={filtros.onServico}
        onCert={filtros.onCert}
      />
      {aviso && <AvisoDoGlobo texto={aviso} />}
      {!aviso && cartao && rolagem.comDica && (
        <AvisoDoCartao
          texto={emLinha(cartao.zona.nome, t('titulo', { n: cartao.est.pessoas }))}
          dica={t('cartaoAbaixoHint')}
          onPress={rolagem.verCartaoAbaixo}
        />
      )}
      <BarraDoGlobo {...procura.barra} />
    </>
  );
}
