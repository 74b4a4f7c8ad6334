import { CANAL_GLOBAL, CANAL_PROFISSIONAL, type PulsoSala } from '@/core/pulso/salas';
import { READY_LOCALES } from '@/rules/locales';

export const SALAS_DO_PULSO: readonly PulsoSala[] = [CANAL_GLOBAL, CANAL_PROFISSIONAL, ...READY_LOCALES];

/** Where a message to every room goes. */
export const SALAS_ABERTAS = SALAS_DO_PULSO.filter((sala) => sala !== CANAL_PROFISSIONAL);

export function salaValida(valor: unknown): valor is PulsoSala {
  return SALAS_DO_PULSO.some((sala) => sala === valor);
}
