import { bcp47 } from '@/rules/locales';
import { serviceLabel } from '@/rules/services/textos';
import { formatDuration } from '@/rules/time/formats';
import type { HoraDeRelogio } from '@/rules/time/relogio';

export const SEM_NOME = '—';

const DIA = { weekday: 'short', day: 'numeric', month: 'short', timeZone: 'UTC' } as const;

/** The parts that are present, with a middle dot between them. */
export function comPontos(...partes: (string | false | null | undefined)[]): string {
  return partes.filter(Boolean).join(' · ');
}

export function diaCurto(startsAt: HoraDeRelogio, locale: string): string {
  return new Date(startsAt).toLocaleDateString(bcp47(locale), DIA);
}

export function diaEHora(startsAt: HoraDeRelogio, locale: string): string {
  return new Date(startsAt).toLocaleString(bcp47(locale), { ...DIA, hour: '2-digit', minute: '2-digit' });
}

export function servicoEDuracao(m: { service: string | null; duration_min: number }, locale: string): string {
  return comPontos(m.service && serviceLabel(m.service, locale), formatDuration(m.duration_min));
}
