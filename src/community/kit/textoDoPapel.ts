import type { Translator } from '@/core/i18n/translator';

/** The house's title when it has one, else the plain role. */
export function textoDoPapel(
  { papel, daCasa, cargo }: { papel: string; daCasa: boolean; cargo: string | null },
  t: Translator<'comunidade'>,
): string {
  if (daCasa && cargo) return cargo;
  return t(papel === 'massagista' ? 'papel.massagista' : 'papel.cliente');
}
