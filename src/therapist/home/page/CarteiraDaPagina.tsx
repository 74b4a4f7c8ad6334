import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useComissaoAtual, useOpcaoDeRecebimento } from '@/marketplace/money/dinheiroDoPerfil';
import { CarteiraCard, type TextosDaCarteira } from '@/marketplace/wallet/CarteiraCard';
import { formatDate } from '@/rules/intl';
import { commissionLabelAt } from '@/rules/money/commission';
import { eur } from '@/rules/money/eur';
import type { Carteira } from '@/rules/wallet/carteira';

/** The wallet card, with its texts. */
export function CarteiraDaPagina({ carteira, onConfirmar }: { carteira: Carteira; onConfirmar: () => void }) {
  const t = useTranslations('carteira');
  const { locale } = useLocaleControl();
  const comissao = commissionLabelAt(useComissaoAtual());
  const opcao = useOpcaoDeRecebimento();
  const aCaminho = carteira.linhas.find(({ estado }) => estado === 'aCaminho');
  const data =
    aCaminho?.levantaEm && formatDate(aCaminho.levantaEm, locale, { day: 'numeric', month: 'long' });

  const porEstado = (grupo: 'estado' | 'ajuda') => ({
    retido: t(`${grupo}.retido`),
    porConfirmar: t(`${grupo}.porConfirmar`),
    emFila: t(`${grupo}.emFila`),
    aCaminho: t(`${grupo}.aCaminho`),
    enviado: t(`${grupo}.enviado`),
  });

  const textos: TextosDaCarteira = {
    titulo: t('titulo'),
    aReceber: carteira.aReceberEstimado ? t('aReceberEstimado', { comissao }) : t('aReceber'),
    estado: porEstado('estado'),
    ajuda: porEstado('ajuda'),
    levantaEm: data ? t('levantaEm', { data }) : undefined,
    chega: aCaminho && t(`chega.${opcao}`),
    jaEnviado: carteira.enviadoEur > 0 ? t('jaEnviado', { valor: eur(carteira.enviadoEur) }) : undefined,
    confirmar: t('confirmar'),
    penalizacao: (valor) => t('ajuste.penalizacao', { valor }),
    credito: (valor) => t('ajuste.credito', { valor }),
    estimado: t('estimadoSemRegisto'),
  };

  return <CarteiraCard carteira={carteira} textos={textos} onConfirmar={onConfirmar} />;
}
