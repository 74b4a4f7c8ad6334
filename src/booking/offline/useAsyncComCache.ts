import type { DependencyList } from 'react';
import { guardarAgenda, lerAgenda } from '@/core/agendaOffline';
import { supabase } from '@/core/backend/supabase';
import type { DeviceCopy } from '@/ui/data/createLoader';
import { useAsync } from '@/ui/data/useAsync';

/** The cache key of a user's list. */
export function chaveDaCopia(lista: 'cliente' | 'massagista', userId: string | undefined): string {
  return `${lista}:${userId ?? 'anon'}`;
}

export function copiaDoAparelho<T>(key: string): DeviceCopy<T> {
  return {
    key,
    read: async () => (await lerAgenda<T>(key))?.dados ?? null,
    // Signing out wipes the copies; a load that ends afterwards must not bring one back.
    async write(dados) {
      const session = await supabase.storedSession();
      if (key.endsWith(`:${session?.user.id ?? 'anon'}`)) await guardarAgenda(key, dados);
    },
  };
}

/** `useAsync` for a list that must open without a network. `read` gives plain JSON data only. */
export function useAsyncComCache<T>(
  key: string,
  read: () => PromiseLike<T>,
  dependencies: DependencyList = [],
) {
  return useAsync(read, [key, ...dependencies], copiaDoAparelho<T>(key));
}
