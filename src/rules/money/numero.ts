/** An amount as a row or a text field gives it; missing or unreadable counts as 0. */
export function numero(value: unknown): number {
  const amount = Number(value);
  return Number.isFinite(amount) ? amount : 0;
}

/** Half a cent rounds up, also where binary arithmetic leaves it a hair short. */
export function toCents(euros: number): number {
  return Math.round(Number((euros * 100).toPrecision(13)));
}
