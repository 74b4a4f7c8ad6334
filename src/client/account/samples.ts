import type { PerfilDaConta } from './conta';

export const EMAIL_DE_AMOSTRA = 'ines@exemplo.pt';

export const PERFIL_DE_AMOSTRA: PerfilDaConta = {
  role: 'massagista',
  full_name: 'Inês Carvalho',
  avatar_url: null,
  gender: 'feminino',
  created_at: '2026-06-01T12:00:00Z',
  kyc_status: 'approved',
  stripe_onboarded: true,
  deactivated_at: null,
  client_code: 'K7M2QX',
};
