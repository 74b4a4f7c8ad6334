import { INVISIVEIS, legivel } from './legivel';
import { semAcentos } from './semAcentos';

const PARTICULAS = new Set(['de', 'da', 'do', 'das', 'dos', 'e', 'van', 'von', 'del', 'la', 'le']);

const COMPRIMENTO_MINIMO = 5;
const COMPRIMENTO_MAXIMO = 80;

const SIMBOLOS = /[\d!@#$%^&*()_+=~<>{}[\]\\|/;:?€£§«»`"]/g;
/** Welcome in a name ("D'Ávila", "Sá-Carneiro"), but no part of any word. */
const PONTUACAO = /[.,'’-]/g;
/** By its ending, because a stop between letters is also how people write "Dra.Ana" and "St.John". */
const SITE = /\S\.(pt|com|net|org|eu|br|es|io|me|ly|co|ee|app|xyz|info|link|site|shop|online)(?![a-zà-ÿ])/i;
/** Besides the symbols: emoji, letters that are signs, piled up accents and long numbers in Chinese. */
const FORA_DE_UM_NOME =
  /[^\p{L}\p{M}\p{Sk}\s.,'‘’·・־׳״\u2010\u2011-]|[\u{1d00}-\u{1dbf}\u{10000}-\u{10ffff}]|[\u0300-\u036f]{3}|[零一二三四五六七八九]{5}/u;
/** A letter of the Latin, Greek, Cyrillic or another alphabet next to one of a different one. */
const DOIS_ALFABETOS = new RegExp(
  [
    '[a-zß-ʯ][\\u0370-\\u1cff\\u2c80-\\uffff]',
    '[\\u0370-\\u03ff][a-zß-ʯ\\u0400-\\u1cff\\u2c80-\\uffff]',
    '[\\u0400-\\u052f][a-zß-ʯ\\u0370-\\u03ff\\u0530-\\u1cff\\u2c80-\\uffff]',
    '[\\u0530-\\u1cff\\u2c80-\\uffff][a-zß-ʯ\\u0370-\\u052f]',
  ].join('|'),
);
/** Chinese, Japanese and Korean names are a few letters long, most often without a blank. */
const NOME_DO_ORIENTE = /^(?:[\u3005\u3040-\u30ff\u3400-\u9fff\uac00-\ud7af] ?){2,}$/;
/** The house's name and that of an erased account, also with letters that look alike. */
const RESERVADO = /qu[oøɵ][rɾʀ][eɛə][lıiłɩɪʟ][aɑɐ]|contae[lıił][lıi]m[lıi]nada/;
/** All but the joiners that shape the letters of some scripts. */
const DISPENSAVEIS = new RegExp(
  `(?<=[\\u0600-\\u0dff])([\\u200c\\u200d])(?=[\\u0600-\\u0dff])|${INVISIVEIS.source}`,
  'gu',
);

/** "Ana", or "Dra. Ana". What strangers read comes from the database's `private.first_name`. */
const PRIMEIRO_NOME = /(?:(?:[dms]rs?|ms|prof|en[fg]|arq)[.aoªº]*\s*)*\S+/i;

/** The name as it is stored: trimmed, with single blanks and nothing that does not show. */
export function arrumarNome(nome: string): string {
  return nome.replace(DISPENSAVEIS, '$1').trim().replace(/\s+/g, ' ');
}

function formaNormal(texto: string): string {
  return arrumarNome(semAcentos(texto).replace(SIMBOLOS, ' ').replace(PONTUACAO, ' '));
}

function palavrasQueContam(texto: string): string[] {
  return formaNormal(texto)
    .split(' ')
    .filter((palavra) => palavra.length > 1 && !PARTICULAS.has(palavra));
}

/** A first and a last name, without digits, symbols or a site's address, and nobody else's. */
export function nomeCompletoValido(nome: string): boolean {
  const arrumado = arrumarNome(nome);
  if (arrumado.length > COMPRIMENTO_MAXIMO) return false;
  const lido = legivel(arrumado);
  // Also as written: letters drawn as signs read like any others.
  const visivel = arrumado.replace(INVISIVEIS, '');
  if (lido.match(SIMBOLOS) || SITE.test(lido) || FORA_DE_UM_NOME.test(`${visivel} ${lido}`)) return false;
  const letras = semAcentos(lido);
  if (DOIS_ALFABETOS.test(letras) || RESERVADO.test(letras.replace(/[^\p{L}]/gu, ''))) return false;
  if (NOME_DO_ORIENTE.test(lido)) return true;
  return arrumado.length >= COMPRIMENTO_MINIMO && palavrasQueContam(arrumado).length >= 2;
}

/** True when two names differ at most in accents, case, punctuation and blanks. */
export function mesmoNomeSemAcentos(a: string, b: string): boolean {
  return formaNormal(a) === formaNormal(b);
}

/** @public True when the first and the last name of `a` both appear in `b`. */
export function nomesCoincidem(a: string, b: string): boolean {
  const deA = palavrasQueContam(a);
  const deB = palavrasQueContam(b);
  if (deA.length < 2 || deB.length < 2) return false;
  return [...deA.slice(0, 1), ...deA.slice(-1)].every((palavra) => deB.includes(palavra));
}

/** The first name, with its title, in the first of these that is a name; empty when none is. */
export function primeiroNome(...candidatos: unknown[]): string {
  const nomes = candidatos.filter((nome) => typeof nome === 'string');
  return nomes.join(' ').match(PRIMEIRO_NOME)?.[0] ?? '';
}

/** "Ana Maria Sousa" is "Ana S.". */
export function abreviar(nome: string): string {
  const primeiro = primeiroNome(nome);
  const [inicial] = nome.trim().slice(primeiro.length).split(/\s+/).at(-1) ?? '';
  return inicial ? `${primeiro} ${inicial.toUpperCase()}.` : primeiro || nome;
}
