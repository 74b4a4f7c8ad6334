import { formatNumber } from '@/rules/intl';

// The administration is in Portuguese only, so its texts live in the code and not in the catalogues.

export type PedidoDeConfirmacao = { title: string; message: string; confirm: string; destructive?: boolean };

export const NBSP = '\u00a0';
export const TENTA_DE_NOVO = 'Tenta de novo.';
/** The title and text of an alert, once the list has been asked for again. */
export const SEM_RESPOSTA = [
  'Sem resposta',
  'A ligação falhou, e não sei se ficou feito. Se a lista não mudou, tenta de novo.',
] as const;

export const plural = (n: number, um: string, varios = `${um}s`) => (n === 1 ? um : varios);

/** "1 conta", "2 contas". */
export const contar = (n: number, um: string, varios?: string) => `${n} ${plural(n, um, varios)}`;

export const agrupado = (n: number) => formatNumber(n, 'pt-PT');

/** Joins the parts that are known. */
export const juntar = (partes: readonly (string | false | null | undefined)[], separador = ' · ') =>
  partes.filter(Boolean).join(separador);
