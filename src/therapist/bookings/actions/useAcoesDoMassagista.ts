import { estaPaga } from '@/booking/payment/api';
import { enviarAvaliacao } from '@/booking/review/api';
import { useIntentions } from '@/core/backend/intentions';
import { type Outcome, outcomeOfReply } from '@/core/backend/outcome';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useComissaoAtual, useOpcaoDeRecebimento } from '@/marketplace/money/dinheiroDoPerfil';
import { announce } from '@/platform/accessibility/screenReader';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { hapticSuccess, hapticWarning } from '@/platform/haptics';
import { formatNumber } from '@/rules/intl';
import { bcp47 } from '@/rules/locales';
import { penalizacaoCents } from '@/rules/money/cancellation';
import { eur } from '@/rules/money/eur';
import { comAjustes } from '@/rules/money/ledger';
import { toCents } from '@/rules/money/numero';
import { serviceLabel } from '@/rules/services/textos';
import { instanteReal } from '@/rules/time/relogio';
import { estimativaDe } from '@/rules/wallet/dinheiro';
import { useBusyItems } from '@/ui/data/useBusyItems';
import type { MarcacaoDoMassagista } from '../list/marcacoes';
import type { Marcacoes } from '../list/useMarcacoes';
import { SEM_NOME } from '../textos';
import { libertarPagamento, responderAoPedido, retirarMarcacao } from './api';
import { juntarAoCalendario } from './juntarAoCalendario';
import { moneyAlerta } from './moneyAlerta';
import type { BookingRespondRequest } from './requests';

export type AcoesDoMassagista = ReturnType<typeof useAcoesDoMassagista>;

const DUAS_CASAS = { minimumFractionDigits: 2, maximumFractionDigits: 2 };

/** What a therapist can do to a booking. The server makes every change; `reload` then shows it. */
export function useAcoesDoMassagista({ reload, ledger }: Pick<Marcacoes, 'reload' | 'ledger'>) {
  const t = useTranslations('massagistaMarcNativa');
  const texto = useTranslations();
  const { locale } = useLocaleControl();
  const opcao = useOpcaoDeRecebimento();
  const comissao = useComissaoAtual();
  const { guard, mark, has: ocupada } = useBusyItems();
  const intencaoDe = useIntentions();

  function perguntar(title: string, message: string, botao?: { confirm?: string; destructive: boolean }) {
    return confirmAlert({ title, message, cancel: t('cancelar'), confirm: t('confirmar'), ...botao });
  }

  function depoisDeResponder(desfecho: Outcome, feito: string) {
    if (desfecho === 'failed') showAlert(t('erroResponder'));
    else if (desfecho === 'unknown') showAlert(texto('comum.semResposta'));
    else announce(feito);
    // Also after a failure: the request may be gone.
    reload();
  }

  async function respond(bookingId: string, status: BookingRespondRequest['status']) {
    if (status === 'accepted') hapticSuccess();
    else hapticWarning();
    const pedido = responderAoPedido(intencaoDe(bookingId, status), { bookingId, status });
    const feito = texto(`avisos.${status === 'accepted' ? 'aceite' : 'recusado'}.titulo`);
    depoisDeResponder(outcomeOfReply(await mark(bookingId, pedido)), feito);
  }

  async function review(bookingId: string, recommend: boolean) {
    const desfecho = await mark(bookingId, enviarAvaliacao({ bookingId, recommend }));
    depoisDeResponder(desfecho, texto('massagistaMarcacoes.rest.avaliaste'));
  }

  async function postMoney(bookingId: string, pedido: ReturnType<typeof libertarPagamento>, feito: string) {
    const reply = await mark(bookingId, pedido);
    if (reply.ok) {
      announce(feito);
    } else {
      const [titulo, corpo] = moneyAlerta(reply.error);
      showAlert(texto(titulo), corpo && texto(corpo));
    }
    // A refusal may have changed the booking too, or mean that the card was out of date.
    reload();
  }

  async function recusarPedido(m: MarcacaoDoMassagista) {
    const corpo = t('recusarPedidoCorpo', { nome: m.cliente_nome ?? SEM_NOME });
    if (await perguntar(t('recusarPedidoTitulo'), corpo, { confirm: t('recusar'), destructive: true })) {
      await respond(m.id, 'declined');
    }
  }

  async function concluir(m: MarcacaoDoMassagista) {
    const { envio } = comAjustes(toCents(estimativaDe(m, opcao, comissao)), ledger);
    const valor = eur(envio.amount_cents / 100);
    const corpo = t('releaseCorpoValor', { valor, prazo: texto(`dinheiro.prazo.${opcao}`) });
    if (!(await perguntar(t('releaseTitulo'), corpo))) return;
    hapticSuccess();
    await postMoney(
      m.id,
      libertarPagamento(intencaoDe(m.id, 'concluir'), { bookingId: m.id }),
      t('sessaoConfirmada'),
    );
  }

  async function recusarMarcacao(m: MarcacaoDoMassagista) {
    const paga = await mark(m.id, estaPaga(m));
    if (paga === null) return showAlert(t('erroGenerico'));
    const valor = formatNumber(penalizacaoCents(m.price_eur) / 100, bcp47(locale), DUAS_CASAS);
    const corpo = paga ? t('recusarConfPago', { valor }) : t('recusarConfNaoPago');
    if (!(await perguntar(t('recusarMarcacao'), corpo, { destructive: true }))) return;
    hapticWarning();
    await postMoney(
      m.id,
      retirarMarcacao(intencaoDe(m.id, 'recusar'), { bookingId: m.id, ...(!paga && { soSePorPagar: true }) }),
      texto('massagistaMarcacoes.flash.recusada'),
    );
  }

  async function naoRecomendar(bookingId: string) {
    if (await perguntar(t('naoRecomendarTitulo'), t('naoRecomendarCorpo'))) await review(bookingId, false);
  }

  // Calendars get shared and synced, so the event never names the client.
  async function aoCalendario(m: MarcacaoDoMassagista) {
    const resultado = await juntarAoCalendario({
      titulo: m.service ? serviceLabel(m.service, locale) : '',
      inicio: instanteReal(m.starts_at),
      duracaoMin: m.duration_min,
    });
    showAlert(texto(`comum.calendario.${resultado === 'sem-permissao' ? 'semPermissao' : resultado}`));
  }

  const guardada = (acao: (m: MarcacaoDoMassagista) => Promise<void>) => (m: MarcacaoDoMassagista) =>
    guard(m.id, () => acao(m));

  return {
    ocupada,
    respond: (id: string, status: BookingRespondRequest['status']) => guard(id, () => respond(id, status)),
    review: (id: string, recommend: boolean) => guard(id, () => review(id, recommend)),
    naoRecomendar: (id: string) => guard(id, () => naoRecomendar(id)),
    recusarPedido: guardada(recusarPedido),
    concluir: guardada(concluir),
    recusarMarcacao: guardada(recusarMarcacao),
    aoCalendario: guardada(aoCalendario),
  };
}
