import { diaEMes } from '@/rules/time/emPortugues';
import { diasDeCalendario, hora } from '../kit/datas';
import { juntar, NBSP } from '../kit/texto';
import type { AdminDenunciaItem } from './replies';

export const nomeOuUtilizador = (nome?: string | null) => nome || 'Utilizador';

export const carimbo = (instante: string) => `${diaEMes(instante, NBSP)},${NBSP}${hora(instante)}`;

export const deQuem = (d: AdminDenunciaItem) =>
  `denúncia de ${nomeOuUtilizador(d.reporterNome)} contra ${nomeOuUtilizador(d.reportedNome)}`;

export function quemDenunciouQuem(d: AdminDenunciaItem) {
  const pessoa = (nome?: string | null, papel?: string | null) =>
    juntar([nomeOuUtilizador(nome), papel && `(${papel})`], ' ');
  return `${pessoa(d.reporterNome, d.reporterPapel)} denunciou ${pessoa(d.reportedNome, d.reportedPapel)}`;
}

export function idadeDaDenuncia(instante: string, agora: number) {
  const dias = diasDeCalendario(instante, agora);
  if (dias <= 0) return 'hoje';
  return dias === 1 ? 'ontem' : `há ${dias} dias`;
}

export function resumoDasAbertas(abertas: AdminDenunciaItem[], agora: number) {
  const [maisAntiga] = abertas.flatMap(({ createdAt }) => createdAt ?? []).sort();
  const deSeguranca = abertas.filter(({ seguranca }) => seguranca).length;
  const resumo = juntar([
    maisAntiga && `A mais antiga chegou ${idadeDaDenuncia(maisAntiga, agora)}`,
    deSeguranca > 0 && `${deSeguranca} de segurança, à frente`,
  ]);
  return resumo && `${resumo}.`;
}

/** The therapist whose page is worth a look, if the report names one. */
export function paginaDaDenuncia(d: AdminDenunciaItem) {
  return [
    { id: d.massagistaId, nome: d.massagistaNome },
    { id: d.reportedPapel === 'massagista' && d.reportedId, nome: d.reportedNome },
    { id: d.reporterPapel === 'massagista' && d.reporterId, nome: d.reporterNome },
  ].find(({ id }) => id);
}

export function linhaDaDecisao({ status, decididaPorNome, decididaEm }: AdminDenunciaItem) {
  const decisao = status === 'dismissed' ? 'Arquivada sem ação' : 'Tratada';
  if (!decididaPorNome && !decididaEm) return `${decisao} — fechada antes de haver registo de quem decide.`;
  return `${juntar([juntar([decisao, decididaPorNome], ' por '), decididaEm && carimbo(decididaEm)])}.`;
}
