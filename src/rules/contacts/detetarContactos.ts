import { legivel } from '@/rules/text/legivel';
import { temLinkExterno } from './links';
import { temTelefone } from './telefones';

export type Achado = 'telefone' | 'email' | 'rede-social' | 'link-externo' | 'pagamento-fora';
export type ResultadoDosContactos = { limpo: true } | { limpo: false; achados: Achado[] };

export type OpcoesDosContactos = {
  /** Allows links to official and scientific sources. */
  fontesCitaveis?: boolean;
};

// These patterns only ask whether something is there, so they match the least that proves it.
// An open-ended run before the "@" would make the scan quadratic.
const EMAIL = /[\w.+-]@[\w-]+\.[a-z]{2}/i;

const REDES = 'whats\\s?app|wpp|telegram|insta|instagram|facebook|snap|snapchat|tiktok|messenger';
const REDE = new RegExp(`\\b(?:face|${REDES})\\b`, 'i');
const ARROBA_E_NOME = /@[\w.]{3}/;
const REDE_E_NOME = new RegExp(`\\b(?:${REDES})\\s*[:\\-–—@]\\s*@?[\\w.]{3}`, 'i');
// A massage may be for the face: only what is plainly no word of a sentence, nor a measure, is a name after it.
const FACE_E_NOME =
  /\bface\s*(?:@\s*[\w.]{3}|[:\-–—]\s*(?=[\p{L}\w.]{3})(?!\d)[\p{L}\w]*(?:[\d_]|\.[\p{L}\w]))/iu;

const POR_FORA = /\b(?:por fora|fora d[ao] (?:app|plataforma|quorela)|direc?tamente)\b/i;
// The hyphen of "pago-te" is a word boundary, so clitics need no mention.
const PAGAR =
  /\b(?:pago|pagas|paga|pagamos|pagam|liquido|liquidas|liquida|transfiro|transferes|fazemos|combinamos)\b/i;
/** Marks a text that asks about, reports or refuses an offer instead of making one. */
const RESSALVA = /\?|\b(?:recus|proib|pedi|obrig)|\b(?:n[ãa]o|nunca|jamais|quis|queria|tentou|algu[ée]m)\b/i;

/**
 * Looks for ways to take a conversation or a payment off the platform. Links to `webHost`, the
 * product's own, are fine. In the app, call `procurarContactos`, which knows that host.
 */
export function detetarContactos(
  escrito: string,
  webHost: string,
  { fontesCitaveis = false }: OpcoesDosContactos = {},
): ResultadoDosContactos {
  const text = legivel(escrito);
  const achados: Achado[] = [];
  if (temTelefone(text)) achados.push('telefone');
  if (EMAIL.test(text)) achados.push('email');
  const comNome = REDE_E_NOME.test(text) || FACE_E_NOME.test(text);
  if (comNome || (REDE.test(text) && ARROBA_E_NOME.test(text))) achados.push('rede-social');
  if (temLinkExterno(text, webHost, fontesCitaveis)) achados.push('link-externo');
  if (POR_FORA.test(text) && PAGAR.test(text) && !RESSALVA.test(text)) achados.push('pagamento-fora');
  return achados.length > 0 ? { limpo: false, achados } : { limpo: true };
}

/** The message key that explains a refusal. */
export function motivoLegivel(resultado: ResultadoDosContactos) {
  if (resultado.limpo) return null;
  if (resultado.achados.includes('pagamento-fora')) return 'contactos.pagamentoFora';
  return resultado.achados[0] === 'link-externo' ? 'contactos.linkExterno' : 'contactos.contactoDireto';
}
