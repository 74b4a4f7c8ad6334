import { DEMO, PREVIEW_PAPEL } from '@/core/settings';
import { PERFIL_PROPRIO } from '@/marketplace/demo/propria';
import type { PerfilDaConta } from './conta';

export const PERFIL_DE_AMOSTRA: PerfilDaConta = {
  ...PERFIL_PROPRIO,
  role: DEMO ? PREVIEW_PAPEL : 'massagista',
  kyc_status: 'approved',
  stripe_onboarded: true,
  deactivated_at: null,
  client_code: 'K7M2QX',
};
