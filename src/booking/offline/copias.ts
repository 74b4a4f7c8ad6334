import { guardarAgenda, lerAgenda } from '@/core/agendaOffline';
import { supabase } from '@/core/backend/supabase';
import type { Copias } from './criarCarregador';

/** The cache key of a user's list. */
export function chaveDaCopia(lista: 'cliente' | 'massagista', userId: string | undefined): string {
  return `${lista}:${userId ?? 'anon'}`;
}

async function donoTemSessao(key: string): Promise<boolean> {
  const resposta = await supabase.auth.getSession().catch(() => null);
  return key.endsWith(`:${resposta?.data.session?.user.id ?? 'anon'}`);
}

export function copiasDoAparelho<T>(): Copias<T> {
  return {
    ler: async (key) => (await lerAgenda<T>(key))?.dados ?? null,
    // Signing out wipes the copies; a load that ends afterwards must not bring one back.
    async guardar(key, dados) {
      if (await donoTemSessao(key)) await guardarAgenda(key, dados);
    },
  };
}
