import type { DependencyList } from 'react';
import { guardarAgenda, lerAgenda } from '@/core/agendaOffline';
import { supabase } from '@/core/backend/supabase';
import { settings } from '@/core/settings';
import type { DeviceCopy, Read } from '@/ui/data/createLoader';
import { useAsync } from '@/ui/data/useAsync';

/** Up to 1.3 kB each, and Android cannot read a stored value of over 2 MB. */
const MAX_GUARDADAS = 1000;

/** The latest session comes first. */
type ComMarcacoes = { rows: readonly unknown[] };

/** The cache key of a user's list. */
export function chaveDaCopia(lista: 'cliente' | 'massagista', userId: string | undefined): string {
  return `${lista}:${userId ?? 'anon'}`;
}

export function copiaDoAparelho<T extends ComMarcacoes>(key: string): DeviceCopy<T> {
  return {
    key,
    async read() {
      const copia = await lerAgenda<T>(key);
      return copia?.versao === settings.appVersion ? copia.dados : null;
    },
    async write(dados) {
      const session = await supabase.storedSession();
      // Signing out wipes the copies; a load that ends afterwards must not bring one back.
      if (!key.endsWith(`:${session?.user.id ?? 'anon'}`)) return;
      await guardarAgenda(key, { ...dados, rows: dados.rows.slice(0, MAX_GUARDADAS) });
    },
  };
}

/** `useAsync` for a list that must open without a network. `read` gives plain JSON data only. */
export function useAsyncComCache<T extends ComMarcacoes>(
  key: string,
  read: Read<T>,
  dependencies: DependencyList = [],
) {
  return useAsync(read, [key, ...dependencies], copiaDoAparelho<T>(key));
}
