const TELEFONE = /(?<!\d)(?:\+?\s?351\s?)?[92]\d{2}(?:[\s.-]?\d{3}){2}(?!\d)/g;
const ANUNCIA_NIF = /\b(?:nif|contribuinte|fiscal)\b\D{0,24}$/i;
const CONTEXTO = 40;

function nifValido(digits: string): boolean {
  if (!/^[123]\d{8}$/.test(digits)) return false;
  const soma = [...digits.slice(0, 8)].reduce(
    (total, digit, index) => total + Number(digit) * (9 - index),
    0,
  );
  const resto = soma % 11;
  return Number(digits[8]) === (resto < 2 ? 0 : 11 - resto);
}

/** A tax number that begins with 2 looks like a landline; it passes when valid and announced. */
export function temTelefone(text: string): boolean {
  return [...text.matchAll(TELEFONE)].some(({ 0: numero, index }) => {
    const antes = text.slice(Math.max(0, index - CONTEXTO), index);
    return !(nifValido(numero.replace(/\D/g, '')) && ANUNCIA_NIF.test(antes));
  });
}
