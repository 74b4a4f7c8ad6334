import { getJson } from '@/core/backend/postJson';

export async function faltaEntrarNaBeta(): Promise<boolean> {
  return !(await getJson<{ inscrito?: boolean }>('/api/app/beta')).inscrito;
}
