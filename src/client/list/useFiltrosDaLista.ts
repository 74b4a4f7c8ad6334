import { useEffect, useEffectEvent, useState } from 'react';
import {
  certPorVer,
  escolherCert,
  escolherServico,
  escolherZona,
  servicoPorVer,
  zonaPorVer,
} from '@/client/search/escolhas';
import { pedirLocalizacao, useLocalizacao } from '@/client/search/localizacao';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { mesmaZona } from '@/rules/places/textoDaZona';
import { useAoVoltar } from '@/ui/activity/useAoVoltar';
import { useBusy } from '@/ui/data/useBusy';
import {
  comZonaSubmetida,
  type FiltrosDaLista,
  lugarPedido,
  type OrdemDaProcura,
  pontoDeReferencia,
  SEM_FILTROS,
} from './filtros';

export type ControloDosFiltros = ReturnType<typeof useFiltrosDaLista>;

/** The list's filters, kept in step with the other search surfaces and with where the device is. */
export function useFiltrosDaLista(iniciais: FiltrosDaLista, vemDoGlobo = false) {
  const t = useTranslations('procura');
  const aparelho = useLocalizacao();
  const [filtros, setFiltros] = useState(iniciais);
  const [textoDaZona, setTextoDaZona] = useState(iniciais.zona);
  const [painelAberto, setPainelAberto] = useState(iniciais.cert !== null);
  const [aLocalizar, localizar] = useBusy();
  const ponto = pontoDeReferencia(filtros, aparelho);
  const mudar = (parte: Partial<FiltrosDaLista>) => setFiltros((atuais) => ({ ...atuais, ...parte }));

  const [esperaALocalidade, setEsperaALocalidade] = useState(!iniciais.zona);
  if (esperaALocalidade && aparelho.nome) {
    setEsperaALocalidade(false);
    if (!textoDaZona) setTextoDaZona(aparelho.nome);
    if (!filtros.zona) mudar({ zona: aparelho.nome });
  }

  function receberEscolhas() {
    const cert = certPorVer('lista');
    if (cert && cert.cert !== filtros.cert) {
      mudar({ cert: cert.cert });
      if (cert.cert) setPainelAberto(true);
    }
    const servico = servicoPorVer('lista');
    if (servico) mudar({ servico: servico.servico });
    const zona = zonaPorVer('lista');
    if (zona && !mesmaZona(zona.nome, filtros.zona)) {
      setTextoDaZona(zona.nome);
      setFiltros((atuais) => comZonaSubmetida(atuais, zona.nome));
    }
  }

  const aoAbrir = useEffectEvent(() => {
    // The globe would take its own zone, handed back, for a new choice.
    if (iniciais.zona && !vemDoGlobo) escolherZona(iniciais.zona, 'lista');
    // Read and dropped: a zone chosen earlier must not replace what the globe sent.
    else if (iniciais.zona || iniciais.ids) zonaPorVer('lista');
    if (iniciais.cert) escolherCert(iniciais.cert, 'lista');
    if (iniciais.servico) escolherServico(iniciais.servico, 'lista');
    receberEscolhas();
  });
  // biome-ignore lint/nursery/useReactCompiler: reading a pending choice consumes it, which a render must not do
  useEffect(() => aoAbrir(), []);
  useAoVoltar(receberEscolhas);

  /** As `mudar`, and the other surfaces hear of a new service or certificate. */
  function escolher(parte: Partial<FiltrosDaLista>) {
    const { servico = filtros.servico, cert = filtros.cert } = parte;
    if (servico !== filtros.servico) escolherServico(servico, 'lista');
    if (cert !== filtros.cert) escolherCert(cert, 'lista');
    mudar(parte);
  }

  function submeterZona() {
    const zona = textoDaZona.trim();
    escolherZona(zona, 'lista');
    setFiltros((atuais) => comZonaSubmetida(atuais, zona));
  }

  async function escolherOrdem(ordem: OrdemDaProcura) {
    if (ordem !== 'distancia' || ponto || lugarPedido(filtros.zona)) return mudar({ ordem });
    await localizar(async () => {
      const pontoPedido = await pedirLocalizacao();
      if (pontoPedido) mudar({ ordem, pontoPedido });
      else showAlert(t('pertoDeMim'), t('pertoSemPermissao'));
    });
  }

  return {
    filtros,
    ponto,
    textoDaZona,
    setTextoDaZona,
    submeterZona,
    painelAberto,
    setPainelAberto,
    aLocalizar,
    escolher,
    escolherOrdem,
    limparFiltros: () => escolher(SEM_FILTROS),
  };
}
