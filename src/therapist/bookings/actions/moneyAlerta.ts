import type { MessageKey } from '@/core/i18n/keys';

type Alerta = readonly [titulo: MessageKey, corpo?: MessageKey];

const ALERTAS = new Map<string | undefined, Alerta>([
  [undefined, ['comum.semResposta']],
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

/** The alert for a withdrawal or a release that did not go through, as far as anybody knows. */
export function moneyAlerta(code: string | undefined): Alerta {
  return ALERTAS.get(code) ?? ['massagistaMarcNativa.erroGenerico'];
}
