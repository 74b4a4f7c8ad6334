import { newIntention } from '@/core/backend/intentions';
import { foundBy, orStored } from '@/core/backend/outcome';
import { getJson, postJson } from '@/core/backend/postJson';
import { readBeforeSaving } from '@/core/backend/readBeforeSaving';
import { supabase } from '@/core/backend/supabase';
import { avatarUrl } from '@/core/files/bucketUrls';
import { SAMPLES } from '@/core/settings';
import { MOLDURA_OMISSAO } from '@/rules/pass/molduras';
import { PELE_OMISSAO } from '@/rules/pass/peles';
import { rebase } from '@/ui/form/rebase';
import type { ComunidadeAparenciaPostRequest, ComunidadeAparenciaReply } from '../requests';

const APARENCIA = '/api/app/comunidade/aparencia';

export const NAO_GUARDOU = 'comunidade.erros.naoGuardou';

type Escolha = ComunidadeAparenciaPostRequest;

export type Aparencia = {
  guardada: Escolha;
  desbloqueados: string[];
  nome: string | null;
  retrato: string | null;
};

const escolhaDe = (reply: ComunidadeAparenciaReply | undefined): Escolha => ({
  moldura: reply?.moldura ?? MOLDURA_OMISSAO,
  pele: reply?.pele ?? PELE_OMISSAO,
});

/**
 * Rejects when the saved pair cannot be read: shown in its place, the defaults would be saved over it.
 * A profile that cannot be read only costs the preview its name and portrait.
 */
export async function lerAparencia(userId: string): Promise<Aparencia> {
  const [reply, perfil] = SAMPLES
    ? []
    : await Promise.all([
        getJson<ComunidadeAparenciaReply>(APARENCIA),
        supabase.from('profiles').select('full_name, avatar_url').eq('id', userId).maybeSingle(),
      ]);
  return {
    guardada: escolhaDe(reply),
    desbloqueados: reply?.desbloqueados ?? [],
    nome: perfil?.data?.full_name ?? null,
    retrato: avatarUrl(perfil?.data?.avatar_url),
  };
}

/** Puts what was changed since `antes` over what is saved now, and gives the result. */
export async function guardarAparencia(
  antes: Escolha,
  escolha: Escolha,
): Promise<{ ok: true; guardada: Escolha } | { ok: false; error?: string }> {
  const lerEscolha = () => getJson<ComunidadeAparenciaReply>(APARENCIA).then(escolhaDe);
  const atual = await readBeforeSaving(lerEscolha);
  if (!atual) return { ok: false, error: NAO_GUARDOU };
  const guardada = rebase(antes, escolha, atual);
  const reply = await orStored(
    await postJson(APARENCIA, newIntention(), guardada),
    foundBy(lerEscolha, ({ moldura, pele }) => moldura === guardada.moldura && pele === guardada.pele),
  );
  return reply.ok ? { ok: true, guardada } : reply;
}
