import { useEffect, useState } from 'react';
import { payBooking } from '@/booking/payment/api';
import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { depoisDe } from '@/ui/activity/depoisDe';
import { usePolling } from '@/ui/activity/usePolling';
import { useBusy } from '@/ui/data/useBusy';
import type { EstadoDoRelampago } from '../estadoDoRelampago';

const POLL_MS = 2500;
const LIMITE_MS = 30_000;

/** Pays, and then waits for the booking to read as paid: the server hears of it a little later. */
export function usePagamento(bookingId: string, estado: EstadoDoRelampago | null, reler: () => unknown) {
  const t = useTranslations('marcacoes.erro');
  const [aPagar, run] = useBusy();
  const intencaoDe = useIntentions();
  const [aConfirmar, setAConfirmar] = useState(false);

  const porReceber = estado === 'porPagar' || estado === 'expirou';
  if (aConfirmar && !porReceber) setAConfirmar(false);

  // Running out of time while waiting starts the wait again.
  const aEsperarEm = aConfirmar && estado;
  useEffect(() => {
    if (aEsperarEm) return depoisDe(LIMITE_MS, () => setAConfirmar(false));
  }, [aEsperarEm]);
  usePolling(reler, POLL_MS, { enabled: aConfirmar, always: true });

  async function pagar() {
    const resultado = await payBooking(intencaoDe(), bookingId);
    if (resultado === 'cancelled') return;
    if (resultado === 'paid' || resultado === 'comped') setAConfirmar(true);
    else showAlert(t(resultado === 'error' ? 'pagamento' : 'massagistaSemPagamentos'));
    reler();
  }

  return {
    aPagar,
    aConfirmar,
    /** Nobody is told that nothing was charged while their payment is being confirmed. */
    estadoMostrado: aConfirmar && estado === 'expirou' ? 'porPagar' : estado,
    pagar: () => run(pagar),
  };
}
