import { areaDoPapel, type Endereco } from '@/core/navigation/destinos';

interface Conta {
  session: object | null;
  /** Undefined while it loads, null when none was chosen. */
  role?: string | null;
  contaDaCasa?: boolean;
}

/** Where every sign-in control of the landing page leads. */
export function destinoDeEntrar({ session, role, contaDaCasa }: Conta): Endereco {
  if (!session) return '/login';
  if (contaDaCasa) return '/casa';
  return role === undefined ? '/login' : areaDoPapel(role);
}
