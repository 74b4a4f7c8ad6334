/** An amount as a row or a text field gives it; missing or unreadable counts as 0. */
export function numero(value: unknown): number {
  const amount = Number(value);
  return Number.isFinite(amount) ? amount : 0;
}

export function toCents(euros: number): number {
  return Math.round(euros * 100);
}
