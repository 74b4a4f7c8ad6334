import { type CertType, MAXIMO_DE_HORAS } from '@/rules/certificates/selos';
import { ymdLocal } from '@/rules/time/calendario';
import { juntar } from '../kit/texto';
import type { Decisao } from './replies';

const PRIMEIRO_ANO = 1950;
const ANO_PRIMEIRO = /^(\d{4})[-/.](\d{1,2})[-/.](\d{1,2})$/;
const DIA_PRIMEIRO = /^(\d{1,2})[-/.](\d{1,2})[-/.](\d{4})$/;

/** What the admin has copied from the document, as typed. */
export type RascunhoDaDecisao = {
  type: CertType;
  course_name: string;
  issuer: string;
  hours: string;
  completed_on: string;
};

export const rascunhoVazio = (type: CertType): RascunhoDaDecisao => ({
  type,
  course_name: '',
  issuer: '',
  hours: '',
  completed_on: '',
});

/** An empty field has neither. */
type Lido<T> = { valor?: T; erro?: string };

export function lerHoras(texto: string): Lido<number> {
  if (!texto) return {};
  const valor = Number(texto);
  return valor >= 1 && valor <= MAXIMO_DE_HORAS
    ? { valor }
    : { erro: `Entre 1 e ${MAXIMO_DE_HORAS} horas — confirma no documento.` };
}

export function lerData(escrito: string, agora = Date.now()): Lido<string> {
  const texto = escrito.trim();
  if (!texto) return {};
  const partes = ANO_PRIMEIRO.exec(texto)?.slice(1) ?? DIA_PRIMEIRO.exec(texto)?.slice(1).reverse();
  if (!partes) return { erro: 'Escreve a data como 30/06/2021.' };

  const valor = partes.map((parte) => parte.padStart(2, '0')).join('-');
  const data = new Date(`${valor}T00:00:00Z`);
  // A day that does not exist is either unreadable or rolls over into the next month.
  if (data.getUTCDate() !== Number(partes[2])) return { erro: 'Esta data não existe.' };
  if (data.getUTCFullYear() < PRIMEIRO_ANO) return { erro: `A data é anterior a ${PRIMEIRO_ANO}.` };
  if (valor > ymdLocal(new Date(agora))) return { erro: 'A data é no futuro.' };
  return { valor };
}

export function errosDoRascunho({ hours, completed_on }: RascunhoDaDecisao) {
  const horas = lerHoras(hours).erro;
  const data = lerData(completed_on).erro;
  return juntar([horas && `Horas: ${horas}`, data && `Data: ${data}`]);
}

/** What is not valid goes empty: it never blocks an approval. */
export const aprovacao = (rascunho: RascunhoDaDecisao): Decisao => ({
  ...rascunho,
  decision: 'approve',
  hours: lerHoras(rascunho.hours).valor ?? null,
  completed_on: lerData(rascunho.completed_on).valor ?? '',
});
