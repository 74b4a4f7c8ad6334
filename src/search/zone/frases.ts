// The sentences that the sheet and the card share.
import type { Translator } from '@/core/i18n/translator';
import type { Estatisticas } from '@/globe/zones/estatisticas';
import type { Zona } from '@/globe/zones/zona';
import { formatNota } from '@/rules/therapist/nota';

type T = Translator<'globoFolha'>;

export const SEM_VALOR = '—';

export const emLinha = (...partes: (string | number | false | null)[]) => partes.filter(Boolean).join(' · ');

export const tipoDaZona = (t: T, { tipo, pai }: Zona) => emLinha(t(`tipo.${tipo}`), pai);

export const estrelas = (nota: number | null, locale: string) =>
  nota === null ? SEM_VALOR : `★ ${formatNota(nota, locale)}`;

/** Empty when nobody has said where they work. */
export function ondeAtendem(t: T, { domicilio: d, espaco: e }: Estatisticas): string {
  return emLinha(d > 0 && t('domicilio', { d }), e > 0 && t('espaco', { e }));
}

export function fraseDaZonaVazia(t: T, { perto }: Estatisticas): string {
  if (!perto) return t('vazio');
  return `${t('vazio')} ${t('maisPerto', { terra: perto.nome, km: Math.max(1, Math.round(perto.km)) })}`;
}

export function rotuloDeVer(t: T, { pessoas, perto }: Estatisticas): string {
  if (pessoas > 0) return t('ver', { n: pessoas });
  return perto ? t('verEm', { terra: perto.nome }) : t('verTodas');
}
