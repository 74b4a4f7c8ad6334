import { simulate } from '@/rules/money/ficaContigo';

/** The lowest price of a service, as the landing page states it. */
export const PISO_EUR = 50;

/** The national minimum wage, in euros a month. */
export const SMN_MENSAL = 920;

/** @public */
export const SMN_HORA = (SMN_MENSAL * 12) / (52 * 40);

const BASE_DA_SEGURANCA_SOCIAL = 0.7;
const TAXA_DA_SEGURANCA_SOCIAL = 0.214;

/**
 * What a therapist keeps of a price after fees and social security, in unrounded euros.
 * @public
 */
export function piso(preco: number) {
  const { liquido } = simulate(preco, 'standard');
  const seguranca = liquido * BASE_DA_SEGURANCA_SOCIAL * TAXA_DA_SEGURANCA_SOCIAL;
  return { preco, taxas: preco - liquido, seguranca, final: liquido - seguranca };
}
