import { useAsync } from '@/ui/data/useAsync';
import { useParticipante } from './useParticipante';

/**
 * A yes-or-no question about the signed-in user: false for a visitor, and null while it is unknown
 * or after it failed. An answer never outlives the user it was about.
 */
export function useDireito(perguntar: (userId: string) => Promise<boolean>): boolean | null {
  const id = useParticipante();
  const { data } = useAsync(async () => (id ? { id, tem: await perguntar(id) } : null), [id]);

  if (!id) return false;
  return data?.id === id ? data.tem : null;
}
