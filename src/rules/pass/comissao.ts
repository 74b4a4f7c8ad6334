import { COMMISSION_BPS } from '@/rules/money/commission';
import { contagem } from './contagem';
import { COMISSAO_DIAMANTE_BPS, COMISSAO_PLATINA_BPS, ESTRADA } from './estrada';

/** The completed bookings that a commission reward also asks for, by its basis points. */
export const MARCACOES_PARA_COMISSAO: Readonly<Record<number, number>> = {
  [COMISSAO_PLATINA_BPS]: 100,
  [COMISSAO_DIAMANTE_BPS]: 1000,
};

export type EscalaoDaComissao = { nivel: number; bps: number; marcacoes: number };

export function escaloesDaComissao(): EscalaoDaComissao[] {
  return ESTRADA.flatMap(({ nivel, premios }) =>
    premios
      .filter((premio) => premio.tipo === 'comissao')
      .map(({ bps }) => ({ nivel, bps, marcacoes: MARCACOES_PARA_COMISSAO[bps] ?? 0 })),
  );
}

/** In basis points. The level and the bookings are enough: the reward need not be opened. */
export function comissaoDoNivel(nivel: number, marcacoes: number): number {
  const atingidos = escaloesDaComissao().filter(
    (escalao) => escalao.nivel <= contagem(nivel) && escalao.marcacoes <= contagem(marcacoes),
  );
  return Math.min(COMMISSION_BPS, ...atingidos.map(({ bps }) => bps));
}
