import { useAuth } from '@/core/auth/AuthProvider';
import { MOCK_USER } from '@/core/auth/mockSession';
import { SAMPLES } from '@/core/settings';
import { useAsync } from '@/ui/data/useAsync';

/**
 * A yes-or-no question about the signed-in user: false for a visitor, and null while it is unknown
 * or after it failed. An answer never outlives the user it was about.
 */
export function useDireito(perguntar: (userId: string, again: boolean) => Promise<boolean>): boolean | null {
  const id = useAuth().user?.id ?? (SAMPLES ? MOCK_USER.id : undefined);
  const { data } = useAsync(async (again) => (id ? { id, tem: await perguntar(id, again) } : null), [id]);

  if (!id) return false;
  return data?.id === id ? data.tem : null;
}
