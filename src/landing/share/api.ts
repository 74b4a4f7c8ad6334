import { getPublicJson } from '@/core/backend/postJson';
import type { PartilhaExemploReply } from '../replies';

export async function lerPerfilDeExemplo() {
  const { perfil } = await getPublicJson<PartilhaExemploReply>('/api/app/partilha-exemplo');
  return perfil;
}
