import type { Translator } from '@/core/i18n/translator';

/** The house's title when it has one, else the plain role, which a therapist lacks until she is verified. */
export function textoDoPapel(
  { papel, daCasa, cargo }: { papel: string | null; daCasa: boolean; cargo: string | null },
  t: Translator<'comunidade'>,
): string | null {
  if (daCasa && cargo) return cargo;
  return papel && t(papel === 'massagista' ? 'papel.massagista' : 'papel.cliente');
}
