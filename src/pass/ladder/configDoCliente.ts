/*
 * Supplies the road with the client's wording, states and metals, each looked up from a
 * milestone's level when the road asks.
 */
import type { Translator } from '@/core/i18n/translator';
import { estadoDoDegrau, linhaDoDegrau, type ProgressoDoCliente } from '@/rules/pass/escada';
import type { MarcoDaEstrada, Resgatados } from '@/rules/pass/premios';
import { metalDoCliente } from '../appearance/metais';
import type { ConfigDaEstrada } from '../road/config';

/**
 * A level without a row counts as the starting tier with 0 sessions, so the texts and the metal
 * still resolve.
 */
const degrauDe = ({ nivel }: MarcoDaEstrada) => linhaDoDegrau(nivel) ?? ({ id: 'novo', sessoes: 0 } as const);

/** The client's ladder, told as a road. */
export function configDoCliente(
  t: Translator<'passe.cliente'>,
  { degrau, sessoes }: ProgressoDoCliente,
  resgatados: Resgatados,
): ConfigDaEstrada {
  const metal = (marco: MarcoDaEstrada) => metalDoCliente(degrauDe(marco).id);
  return {
    estadoDe: (nivel) => estadoDoDegrau(nivel, degrau, resgatados),
    rotulo: (marco) => t(`patamar.${degrauDe(marco).id}`),
    // With 7 sessions done, a step at 10 is 3 away; with 12 done it gives 0, not -2.
    falta: (marco) => t('faltam', { count: Math.max(0, degrauDe(marco).sessoes - sessoes) }),
    fita: (marco) => ({ nome: t('sessoes', { count: degrauDe(marco).sessoes }), metal: metal(marco) }),
    metal,
  };
}
