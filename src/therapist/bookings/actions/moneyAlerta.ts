import type { MessageKey } from '@/core/i18n/keys';

type Alerta = readonly [titulo: MessageKey, corpo?: MessageKey];

const ALERTAS = new Map<string | undefined, Alerta>([
  ['tarde', ['massagistaMarcNativa.erroTarde']],
  ['cedo', ['massagistaMarcNativa.erroCedo']],
  ['tesouraria', ['massagistaMarcNativa.sessaoConfirmada', 'massagistaMarcNativa.erroTesouraria']],
  ['release', ['massagistaMarcNativa.erroTransferenciaTitulo', 'massagistaMarcNativa.erroTransferencia']],
  ['partial', ['massagistaMarcNativa.erroParcialTitulo', 'massagistaMarcNativa.erroParcial']],
  [
    'conta_stripe',
    ['massagistaHome.semPagamentos.tituloSemMarcacoes', 'massagistaMarcacoes.erro.contaStripe'],
  ],
]);

/** The alert for a withdrawal or a release that did not go through, even when no code says why. */
export function moneyAlerta(code: string | undefined): Alerta {
  return ALERTAS.get(code) ?? ['massagistaMarcNativa.erroGenerico'];
}
