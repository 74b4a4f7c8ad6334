import { lerCapas } from '@/client/search/api';
import { readAll, readByIds } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import type { Again } from '@/core/failures';
import { DEMO } from '@/core/settings';
import { demoGuardados } from '@/marketplace/demo/massagistas';
import type { MassagistaPublico } from '@/rules/records/massagista';

type DadosDosGuardados = { massagistas: MassagistaPublico[]; covers: Record<string, string> };

export async function lerGuardados(again: Again): Promise<DadosDosGuardados> {
  if (DEMO) return demoGuardados();
  // The row rules leave only the user's own favourites.
  const favoritos = await readAll(supabase.from('favorites').select('massagista_id'), 'massagista_id');
  const massagistas = await readByIds(
    favoritos.map((favorito) => favorito.massagista_id),
    (lote) => supabase.from('massagistas_por_link').select('*').in('id', lote),
    'id',
  );
  return {
    massagistas,
    covers: await lerCapas(
      massagistas.map((m) => m.id),
      again,
    ),
  };
}
