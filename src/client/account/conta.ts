import type { ColumnsOf, Row } from '@/rules/records/database';

export const ACOES_DA_CONTA = ['desativar', 'reativar', 'eliminar'] as const;

/** The body of `POST /api/app/conta`. */
export type ContaRequest = { acao: (typeof ACOES_DA_CONTA)[number] };

export const COLUNAS =
  'role, full_name, avatar_url, gender, created_at, kyc_status, stripe_onboarded, deactivated_at, client_code';

export type PerfilDaConta = Row<'profiles', ColumnsOf<typeof COLUNAS>>;
