import type { Ref } from 'react';
import { type LayoutChangeEvent, View, type ViewInstance } from 'react-native';
import { emPais } from '@/globe/zones/paises';
import { isServiceSlug } from '@/rules/services/catalogue';
import type { Procura } from '../useProcura';
import { CartaoDaZona } from '../zone/CartaoDaZona';
import { contagemDaRegiao } from './contagem';
import { GloboEstatisticas } from './GloboEstatisticas';
import { PainelDoGlobo } from './PainelDoGlobo';

interface PainelDaProcuraProps {
  procura: Procura;
  /** The view around the zone's card. */
  moldura: Ref<ViewInstance>;
  onMedirCartao: (event: LayoutChangeEvent) => void;
}

/** Fills the panel with the search's figures, the tapped zone's card and the statistics. */
export function PainelDaProcura({ procura, moldura, onMedirCartao }: PainelDaProcuraProps) {
  const { gente, regiao, resumo, est, emDia, zonas } = procura;
  const { servico, disp, onServico, onDisp } = procura.filtros;
  const { cartao } = zonas;
  const paisVazio =
    regiao.modo === 'pais' && gente?.pontos.some(({ lng, lat }) => emPais(lng, lat, regiao.pais)) === false;

  return (
    <PainelDoGlobo
      regiao={regiao}
      onRegiao={procura.irParaRegiao}
      paisVazio={paisVazio}
      disp={disp}
      onDisp={onDisp}
      servico={servico}
      semAgenda={procura.mapa?.filtros.disp === null}
      contagem={contagemDaRegiao(regiao, resumo, est)}
      verTodos={
        est?.pessoas ? { n: est.pessoas, disabled: !emDia, onPress: () => procura.onVerTodos(est.ids) } : null
      }
      cartao={
        cartao && (
          <View key={cartao.zona.chave} ref={moldura} collapsable={false} onLayout={onMedirCartao}>
            <CartaoDaZona
              {...cartao}
              {...procura.acoesDe(cartao)}
              servico={servico}
              disp={disp}
              aviso={procura.aviso}
              onFechar={zonas.fecharCartao}
              onVer={() => procura.verZona(cartao, zonas.irParaCartao)}
              onPerfil={procura.abrirPerfil}
            />
          </View>
        )
      }
      extras={
        est && (
          <GloboEstatisticas
            est={est}
            servico={servico}
            onTerra={procura.abrirTerra}
            onServico={(slug) => onServico(slug !== servico && isServiceSlug(slug) ? slug : null)}
          />
        )
      }
    />
  );
}
