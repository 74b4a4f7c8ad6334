import { type EarningRow, earningParts } from '@/rules/earnings/earnings';
import { formatEur } from '@/rules/money/eur';
import { numero } from '@/rules/money/numero';
import { serviceLabel } from '@/rules/services/textos';
import { comDoisPontos } from '@/rules/text/comDoisPontos';
import { ymdDaSessao } from '@/rules/time/relogio';
import { comPontos } from '../../textos';
import type { TextosFiscais } from '../contas';
import { ymdPorExtenso } from '../datas';

export type LinhaDoRecibo = Pick<EarningRow, 'id' | 'starts_at'> & Partial<EarningRow>;

export type SessaoDoRecibo = ReturnType<typeof sessaoDoRecibo>;

/** What the therapist types. It is never stored. */
export type CamposDoRecibo = Record<'nome' | 'nif' | 'cliente' | 'nifCliente' | 'descricao', string>;

export function sessaoDoRecibo(row: LinhaDoRecibo) {
  return {
    id: row.id,
    ymd: ymdDaSessao(row.starts_at),
    service: row.service ?? null,
    durationMin: row.duration_min ?? null,
    servicoEur: numero(row.price_eur),
    deslocacaoEur: numero(row.travel_fee_eur),
    totalEur: earningParts(row).grossEur,
    reembolsada: numero(row.refund_amount_cents) > 0,
  };
}

export function textosDaSessao(sessao: SessaoDoRecibo, t: TextosFiscais, locale: string) {
  const { service, durationMin: min } = sessao;
  const servico = service && serviceLabel(service, locale);
  const total = formatEur(sessao.totalEur, locale);
  const parcelas = {
    total,
    servico: formatEur(sessao.servicoEur, locale),
    deslocacao: formatEur(sessao.deslocacaoEur, locale),
  };

  return {
    total,
    data: ymdPorExtenso(sessao.ymd, locale),
    servico: comPontos(servico, min ? `${min} min` : null),
    descricao: servico && min ? t('recibo.servicoDaSessao', { servico, min }) : t('recibo.servicoDefault'),
    // After a refund the parts no longer add up to the total.
    valor: sessao.deslocacaoEur > 0 && !sessao.reembolsada ? t('recibo.valorComDeslocacao', parcelas) : total,
  };
}

export function textoDoRecibo(
  sessao: SessaoDoRecibo,
  campos: CamposDoRecibo,
  t: TextosFiscais,
  locale: string,
) {
  const { data, descricao, valor } = textosDaSessao(sessao, t, locale);
  const nome = campos.nome.trim();
  const linhas: [rotulo: string, texto: string][] = [
    [t('recibo.nif'), campos.nif.trim()],
    [t('recibo.cliente'), campos.cliente.trim()],
    [t('recibo.nifCliente'), campos.nifCliente.trim()],
    [t('recibo.descricao'), campos.descricao.trim() || descricao],
    [t('recibo.dataServico'), data],
    [t('recibo.valor'), valor],
  ];

  return [
    nome ? t('recibo.docTitulo', { nome }) : t('recibo.docTituloSemNome'),
    t('recibo.naoERecibo'),
    '',
    ...linhas.filter(([, texto]) => texto).map((linha) => comDoisPontos(...linha, locale)),
    '',
    t('recibo.disclaimer'),
  ].join('\n');
}
