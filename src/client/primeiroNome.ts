/** The first word of the first of these that is a name; empty when none is. */
export function primeiroNome(...candidatos: unknown[]): string {
  const nomes = candidatos.filter((nome) => typeof nome === 'string');
  return nomes.join(' ').trim().split(/\s/)[0] ?? '';
}
