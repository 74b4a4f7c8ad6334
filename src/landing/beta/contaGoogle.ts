const DOMINIOS_DA_GOOGLE = ['gmail.com', 'googlemail.com'];

/** The domain of an address in lower case; empty until it has a dot. */
export function dominioDe(endereco: string): string {
  const [, dominio = ''] = endereco.trim().toLowerCase().split('@');
  return dominio.includes('.') ? dominio : '';
}

/** Any address can be a Google account; these plainly are. */
export function eContaGoogleObvia(endereco: string): boolean {
  return DOMINIOS_DA_GOOGLE.includes(dominioDe(endereco));
}
