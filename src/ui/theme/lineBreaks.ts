import type { ReactNode } from 'react';

const NO_BREAK_SPACE = '\u00a0';
/** Of the characters that forbid a break, the one that Android does not look for in another font. */
const JOINER = '\ufeff';

/** In a JSX text the amount may be a child of its own, so that the sign's space comes first. */
const BEFORE_EURO = /(?<=^|\d) (?=€)/g;
const AFTER_EURO = /(?<=€) (?=\d)/g;

const KANA = /[ぁ-ヺ]/;
/** Japanese phrases end in hiragana: what stands between all other letters is no place to break, nor before a name's さん. */
const INSIDE_JAPANESE =
  /(?<=[ァ-ヺー一-鿿々おご])(?=[ぁ-ヺー一-鿿々])|(?<=[A-Za-zÀ-ɏぁ-ゖ])(?=[ぁ-ゖー])|(?<=[ぁ-ゖ])(?=[ァ-ヺ一-鿿](?![ぁ-鿿]))/g;
/** Chinese words show no end of their own, but for the particle 的. A long run may leave its last two letters, mostly a word. */
const INSIDE_CHINESE =
  /(?<=[一-鿿])(?<!(?<!目)的)(?!(?<=(?:(?!的)[一-鿿]){5})[一-鿿]{2}(?![一-鿿]))(?=[一-鿿])|(?<=的)(?=[一-鿿](?![一-鿿]))/g;

function keepTogether(text: string, isHeading: boolean): string {
  const amounts = text.includes('€')
    ? text.replace(BEFORE_EURO, NO_BREAK_SPACE).replace(AFTER_EURO, NO_BREAK_SPACE)
    : text;
  return isHeading ? amounts.replace(KANA.test(text) ? INSIDE_JAPANESE : INSIDE_CHINESE, JOINER) : amounts;
}

/** Keeps an amount with its euro sign, and in a heading the words of the languages that have no spaces. */
export function withLineBreaks(children: ReactNode, isHeading: boolean): ReactNode {
  if (typeof children === 'string') return keepTogether(children, isHeading);
  return Array.isArray(children) ? children.map((child) => withLineBreaks(child, isHeading)) : children;
}
