import { PERFIL_PROPRIO } from '@/marketplace/demo/propria';
import type { PerfilDaConta } from './conta';

export const EMAIL_DE_AMOSTRA = 'marta@exemplo.pt';

export const PERFIL_DE_AMOSTRA: PerfilDaConta = {
  ...PERFIL_PROPRIO,
  role: 'massagista',
  kyc_status: 'approved',
  stripe_onboarded: true,
  deactivated_at: null,
  client_code: 'K7M2QX',
};
