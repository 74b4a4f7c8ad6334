import { supabase } from '@/core/backend/supabase';
import {
  type AcceptsGender,
  COLUNAS_DO_PUBLICO,
  isPublicoAlvo,
  semColunaDaMemoria,
} from '@/rules/audience/publicoAlvo';
import type { Updates } from '@/rules/records/schema';
import { memoriaDe, type Publico } from './publico';

// Each write gives what the backend now holds, or null when it failed.

async function idDoUtilizador(): Promise<string | undefined> {
  return (await supabase.storedSession())?.user.id;
}

function escrever<Colunas extends string>(userId: string, mudanca: Updates['profiles'], colunas: Colunas) {
  return supabase.from('profiles').update(mudanca).eq('id', userId).select(colunas).single();
}

export async function guardarPublico(valor: AcceptsGender): Promise<Partial<Publico> | null> {
  const userId = await idDoUtilizador();
  if (!userId) return null;
  const mudanca = { accepts_gender: valor };
  const primeira = await escrever(userId, mudanca, COLUNAS_DO_PUBLICO);
  const { data } = semColunaDaMemoria(primeira.error)
    ? await escrever(userId, mudanca, 'accepts_gender')
    : primeira;
  if (!data) return null;
  return {
    valor: isPublicoAlvo(data.accepts_gender) ? data.accepts_gender : valor,
    antes: memoriaDe(primeira.data?.accepts_gender_before_pause),
  };
}

export async function guardarDescobrivel(discoverable: boolean): Promise<Partial<Publico> | null> {
  const userId = await idDoUtilizador();
  if (!userId) return null;
  const { data } = await escrever(userId, { discoverable }, 'discoverable');
  return data && { descobrivel: data.discoverable };
}
