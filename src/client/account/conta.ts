import type { Gender, KycStatus } from '@/rules/records/massagista';

export const ACOES_DA_CONTA = ['desativar', 'reativar', 'eliminar'] as const;

/** The body of `POST /api/app/conta`. */
export type ContaRequest = { acao: (typeof ACOES_DA_CONTA)[number] };

export type PerfilDaConta = {
  role: 'cliente' | 'massagista' | null;
  full_name: string | null;
  avatar_url: string | null;
  gender: Gender | null;
  created_at: string | null;
  kyc_status: KycStatus;
  stripe_onboarded: boolean;
  deactivated_at: string | null;
  client_code: string | null;
};
