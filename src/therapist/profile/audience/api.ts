import type { Failure } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import {
  type AcceptsGender,
  COLUNAS_DO_PUBLICO,
  isPublicoAlvo,
  semColunaDaMemoria,
} from '@/rules/audience/publicoAlvo';
import type { Updates } from '@/rules/records/schema';
import { memoriaDe, type Publico } from './publico';

/** What the backend now holds, or how the write failed. */
export type Guardado = Partial<Publico> | Failure;

/**
 * Changes the profile if it still holds `visto`, and gives `colunas` back. Without a row in reply, it looks for one that
 * holds the change.
 */
async function escrever<Colunas extends string>(mudanca: Updates['profiles'], colunas: Colunas, visto = {}) {
  const id = (await supabase.storedSession())?.user.id ?? '';
  const perfis = supabase.from('profiles');
  const escrita = await perfis
    .update(mudanca)
    .match({ id, ...visto })
    .select(colunas)
    .single();
  if (escrita.data || semColunaDaMemoria(escrita.error)) return escrita;
  return perfis
    .select(colunas)
    .match({ id, ...mudanca })
    .maybeSingle();
}

const falhaDe = (error: unknown): Failure => (error ? 'unknown' : 'failed');

/** Only a pause is written whatever is stored. Any other choice could undo one that was made on another device. */
export async function guardarPublico(emVista: Publico, valor: AcceptsGender): Promise<Guardado> {
  const mudanca = { accepts_gender: valor };
  const visto = valor !== 'fechado' && {
    accepts_gender: emVista.valor,
    ...(emVista.antes && { accepts_gender_before_pause: emVista.antes }),
  };
  const primeira = await escrever(mudanca, COLUNAS_DO_PUBLICO, visto);
  const { data, error } = semColunaDaMemoria(primeira.error)
    ? await escrever(mudanca, 'accepts_gender', visto)
    : primeira;
  if (!data) return falhaDe(error);
  return {
    valor: isPublicoAlvo(data.accepts_gender) ? data.accepts_gender : valor,
    antes: memoriaDe(primeira.data?.accepts_gender_before_pause),
  };
}

export async function guardarDescobrivel(discoverable: boolean): Promise<Guardado> {
  const { data, error } = await escrever({ discoverable }, 'discoverable');
  return data ? { descobrivel: data.discoverable } : falhaDe(error);
}
