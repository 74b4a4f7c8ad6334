/*
 * Turns an account's raw fields into the short Portuguese phrases that the cards and alerts show.
 * The functions are pure: the current time is passed in, so the same input gives the same text.
 */
import { zonaLegivel } from '@/rules/places/zonaLegivel';
import { primeiroNome } from '@/rules/text/nomes';
import { diaComAno, diaEMes } from '@/rules/time/emPortugues';
import { DAY_MS } from '@/rules/time/units';
import { contar, juntar, NBSP } from '../kit/texto';
import type { AdminUtilizadorItem } from './replies';

const DIAS_DE_UM_MES = 30;
const MAXIMO_DE_TOQUES = 3;

export const nomeDe = ({ fullName }: AdminUtilizadorItem) => fullName.trim() || 'Sem nome';
/**
 * The fallback differs from the one in `nomeDe` because this form is used inside a sentence or on
 * a button.
 */
export const tratamentoDe = ({ fullName }: AdminUtilizadorItem) => primeiroNome(fullName) || 'esta pessoa';

/** In elapsed periods of 24 hours, not in days of the calendar. */
export function vistoHa(ultimoAcesso: string | null, agora: number) {
  if (!ultimoAcesso) return 'nunca entrou';
  // Rounds down, so 47 hours make 1 day and read "visto ontem". Months are blocks of 30 days: 59
  // days still give "há 1 mês".
  const dias = Math.floor((agora - Date.parse(ultimoAcesso)) / DAY_MS);
  // Also catches a visit slightly ahead of `agora`, which gives a negative number.
  if (dias <= 0) return 'visto hoje';
  if (dias === 1) return 'visto ontem';
  if (dias < DIAS_DE_UM_MES) return `visto há ${dias} d`;
  return `visto há ${contar(Math.floor(dias / DIAS_DE_UM_MES), 'mês', 'meses')}`;
}

export const linhaDaConta = (user: AdminUtilizadorItem, agora: number) =>
  juntar([
    // An erased account keeps no trace of its visits.
    user.conta !== 'eliminada' && vistoHa(user.ultimoAcesso, agora),
    user.email,
    user.role === 'massagista' && zonaLegivel(user.zone),
    `entrou ${diaComAno(user.createdAt, NBSP)}`,
  ]);

export function linhaDaPerseguicao({ toques, ultimoToque }: AdminUtilizadorItem) {
  // Covers both a missing count and zero.
  if (!toques) return 'Perseguição automática: nenhum toque ainda.';
  const dados = juntar(
    [contar(toques, 'toque'), ultimoToque && `o último a ${diaEMes(ultimoToque, NBSP)}`],
    ', ',
  );
  // From the third reminder on, the line adds "esgotada".
  return `Perseguição automática: ${juntar([dados, toques >= MAXIMO_DE_TOQUES && 'esgotada'])}.`;
}
