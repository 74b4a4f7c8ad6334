import { useAuth } from '@/core/auth/AuthProvider';
import { MOCK_USER } from '@/core/auth/mockSession';
import { SAMPLES } from '@/core/settings';

/** The id of who takes part: the samples have somebody even without a session. */
export const useParticipante = (): string | undefined =>
  useAuth().user?.id ?? (SAMPLES ? MOCK_USER.id : undefined);
