import { newIntention } from '@/core/backend/intentions';
import { getJson, postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { avatarUrl } from '@/core/files/bucketUrls';
import { WEB_PREVIEW } from '@/core/settings';
import { MOLDURA_OMISSAO } from '@/rules/pass/molduras';
import { PELE_OMISSAO } from '@/rules/pass/peles';
import type { ComunidadeAparenciaPostRequest, ComunidadeAparenciaReply } from '../requests';

const APARENCIA = '/api/app/comunidade/aparencia';

export type Aparencia = {
  guardada: ComunidadeAparenciaPostRequest;
  desbloqueados: string[];
  nome: string | null;
  retrato: string | null;
};

/**
 * Rejects when the saved pair cannot be read: shown in its place, the defaults would be saved over it.
 * A profile that cannot be read only costs the preview its name and portrait.
 */
export async function lerAparencia(userId: string): Promise<Aparencia> {
  const [reply, perfil] = WEB_PREVIEW
    ? []
    : await Promise.all([
        getJson<ComunidadeAparenciaReply>(APARENCIA),
        supabase.from('profiles').select('full_name, avatar_url').eq('id', userId).maybeSingle(),
      ]);
  return {
    guardada: { moldura: reply?.moldura ?? MOLDURA_OMISSAO, pele: reply?.pele ?? PELE_OMISSAO },
    desbloqueados: reply?.desbloqueados ?? [],
    nome: perfil?.data?.full_name ?? null,
    retrato: avatarUrl(perfil?.data?.avatar_url),
  };
}

export const guardarAparencia = (pedido: ComunidadeAparenciaPostRequest) =>
  postJson(APARENCIA, newIntention(), pedido);
