import { lerCapas } from '@/client/search/api';
import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import { demoGuardados } from '@/marketplace/demo/massagistas';
import type { MassagistaPublico } from '@/rules/records/massagista';

type DadosDosGuardados = { massagistas: MassagistaPublico[]; covers: Record<string, string> };

export async function lerGuardados(): Promise<DadosDosGuardados> {
  if (DEMO) return demoGuardados();
  // The row rules leave only the user's own favourites.
  const { data: favoritos } = await supabase.from('favorites').select('massagista_id').throwOnError();
  if (favoritos.length === 0) return { massagistas: [], covers: {} };

  const ids = favoritos.map((favorito) => favorito.massagista_id);
  const { data: massagistas } = await supabase
    .from('massagistas_por_link')
    .select('*')
    .in('id', ids)
    .throwOnError();
  return { massagistas, covers: await lerCapas(massagistas.map((m) => m.id)) };
}
