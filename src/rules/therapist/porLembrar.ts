import { passosALembrar } from './sentences/lembrete';
import type { EstadoDasPortas, Porta } from './sentences/portas';

export type EstadoDaConta = 'ativa' | 'eliminada' | 'desativada';

type Conta = Omit<EstadoDasPortas, Porta> & {
  role: 'cliente' | 'massagista' | null;
  conta?: EstadoDaConta;
  passos: Record<Porta, boolean>;
};

export const estaViva = ({ conta }: Conta) => !conta || conta === 'ativa';
export const eMassagistaVivo = (user: Conta) => user.role === 'massagista' && estaViva(user);

export const portasDe = (user: Conta): EstadoDasPortas => ({ ...user, ...user.passos });
export const porLembrar = (user: Conta) => (eMassagistaVivo(user) ? passosALembrar(portasDe(user)) : []);
