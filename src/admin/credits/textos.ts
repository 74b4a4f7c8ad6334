/*
 * Builds the Portuguese sentences for the credits screen: one line per credit, and the notice
 * shown while issuing is off. The notice adds a history sentence when the reply has one.
 */
import { contar, juntar, plural } from '../kit/texto';
import type { AdminCreditosReply, CreditoRecente } from './replies';

const ESTADOS: Record<string, [um: string, varios: string]> = {
  available: ['disponível', 'disponíveis'],
  reserved: ['em uso', 'em uso'],
  redeemed: ['usado', 'usados'],
  expired: ['expirado', 'expirados'],
  revoked: ['anulado', 'anulados'],
};

/**
 * Amounts arrive in cents: 1250 is written as 12.5€, with no padding to two decimals.
 */
export const linhaDoCredito = ({ amount_cents, source, status }: CreditoRecente) =>
  juntar([`${amount_cents / 100}€`, source, status]);

function fraseDoHistorico({ total, porEstado }: NonNullable<AdminCreditosReply['historico']>) {
  if (total === 0) return 'Não há nenhum crédito emitido no histórico.';
  const partes = Object.entries(porEstado).map(([estado, n]) => {
    // A state missing from ESTADOS appears under its raw name, in singular and plural alike.
    const [um, varios] = ESTADOS[estado] ?? [estado, estado];
    // A state with a count of zero gives false instead of a phrase.
    return n > 0 && contar(n, um, varios);
  });
  const frase = `No histórico há ${contar(total, 'crédito emitido', 'créditos emitidos')} (${juntar(partes, ', ')}).`;
  // Zero and an absent key both end here; the warning is only for credits still available.
  if (!porEstado.available) return frase;
  const ficam = plural(porEstado.available, 'o disponível continua', 'os disponíveis continuam');
  return `${frase} Atenção: ${ficam} na carteira de quem os recebeu, mas o checkout não aceita códigos enquanto isto estiver desligado.`;
}

export const avisoDeDesligado = (historico: AdminCreditosReply['historico']) =>
  juntar(
    [
      'O servidor recusa emitir créditos de marco: a funcionalidade está desligada. Os marcos vão ser substituídos por um sistema novo.',
      historico && fraseDoHistorico(historico),
    ],
    ' ',
  );
