import pt from '@/catalogues/pt.json';
import { SAMPLES } from '@/core/settings';
import { formatNumber } from '@/rules/intl';

// The administration is in Portuguese only, so its texts live in the code and not in the catalogues.

export type PedidoDeConfirmacao = { title: string; message: string; confirm: string; destructive?: boolean };

export const NBSP = '\u00a0';

const naAmostra = (texto: string) => (SAMPLES ? pt.comum.amostra : texto);
export const TENTA_DE_NOVO = naAmostra('Tenta de novo.');
/** In place of a session's hour. */
export const AGORA = pt.massagistaRelampago.confirmar.agora;
/** The title and text of an alert. */
export const semResposta = (texto: string) => ['Sem resposta', naAmostra(texto)] as const;
/** Once the list has been asked for again. */
export const SEM_RESPOSTA = semResposta(
  'A ligação falhou, e não sei se ficou feito. Se a lista não mudou, tenta de novo.',
);

export const plural = (n: number, um: string, varios = `${um}s`) => (n === 1 ? um : varios);

/** "1 conta", "2 contas". */
export const contar = (n: number, um: string, varios?: string) => `${n} ${plural(n, um, varios)}`;

export const agrupado = (n: number) => formatNumber(n, 'pt-PT');

/** Joins the parts that are known. */
export const juntar = (partes: readonly (string | false | null | undefined)[], separador = ' · ') =>
  partes.filter(Boolean).join(separador);
