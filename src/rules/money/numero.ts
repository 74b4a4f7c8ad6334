/** An amount as a row or a text field gives it; missing or unreadable counts as 0. */
export function numero(value: unknown): number {
  const amount = Number(value);
  return Number.isFinite(amount) ? amount : 0;
}

/** A half rounds up, also where binary arithmetic leaves it a hair short. */
const roundHalfUp = (value: number) => Math.round(Number(value.toPrecision(13)));

export function toCents(euros: number): number {
  return roundHalfUp(euros * 100);
}

/** Rounds as a transfer does, so that one figure never reads differently on two screens or two phones. */
export function arredondar(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  const size = roundHalfUp(Math.abs(value) * scale) / scale;
  // A debit rounds like the credit it mirrors, and a remainder below zero is not "-0,00".
  return value < 0 && size > 0 ? -size : size;
}

/** What a field of whole numbers keeps of what is typed. The sign stays, or the digits after it would join the others. */
export function parteInteira(texto: string, digitos = 3): string {
  const [inteiros = '', ...decimais] = texto.replace(/[^\d.,٫]/g, '').split(/[.,٫]/);
  return inteiros.slice(0, digitos) + (inteiros && decimais.length > 0 ? '.' : '');
}
