import { TEMA_PADRAO } from '@/booking/picker/temas';
import { newIntention } from '@/core/backend/intentions';
import { foundBy, orStored } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import type { Reply } from '@/core/backend/reply';
import { supabase } from '@/core/backend/supabase';
import { type Again, part } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import { fotosNaGaleria } from '@/rules/pass/ferramentas';
import { motivoForaDaProcura } from '@/rules/therapist/visibilidade';
import type { MontraEmEdicao, ProfileSaved } from './montra';
import { ficouGuardado, pedidoDe, type Rascunho } from './rascunho';
import { MONTRA_DE_AMOSTRA } from './samples';

const COLUNAS =
  'full_name, headline, bio, experience, zone, space_address, travel_fee_eur, avatar_url, service_mode, calendar_theme, discoverable, accepts_gender, deactivated_at';

/** Every save replaces the menu, so what failed to load must never pass for empty. */
export async function lerMontra(
  userId: string | undefined,
  again: Again = {},
): Promise<MontraEmEdicao | null> {
  if (SAMPLES) return MONTRA_DE_AMOSTRA;
  if (!userId) return null;

  const publica = supabase.from('massagistas_por_link').select('slug').eq('id', userId).maybeSingle();
  const premios = supabase.from('passe_resgates').select('nivel').match({ papel: 'massagista' });
  const [{ data: perfil }, servicos, pagina, fotos, resgates] = await Promise.all([
    supabase.from('profiles').select(COLUNAS).eq('id', userId).single().throwOnError(),
    supabase
      .from('massagista_services')
      .select('service, duration_min, price_eur')
      .eq('massagista_id', userId)
      .throwOnError(),
    part(again, 'pagina', publica.throwOnError()),
    supabase
      .from('massagista_photos')
      .select('id, path')
      .eq('massagista_id', userId)
      .order('created_at')
      .throwOnError(),
    part(again, 'resgates', premios.eq('utilizador_id', userId).throwOnError()),
  ]);

  return {
    name: perfil.full_name ?? '',
    headline: perfil.headline ?? '',
    bio: perfil.bio ?? '',
    experience: perfil.experience ?? '',
    zone: perfil.zone ?? '',
    space_address: perfil.space_address ?? '',
    travel_fee_eur: String(perfil.travel_fee_eur ?? 0),
    service_mode: perfil.service_mode ?? 'ambos',
    calendar_theme: perfil.calendar_theme ?? TEMA_PADRAO,
    avatar: perfil.avatar_url,
    foraDaProcura: motivoForaDaProcura({
      discoverable: perfil.discoverable,
      emPausa: perfil.accepts_gender === 'fechado',
      desativada: Boolean(perfil.deactivated_at),
    }),
    slug: pagina.data?.slug ?? null,
    services: servicos.data,
    photos: fotos.data,
    maxFotos: fotosNaGaleria(new Set(resgates.data.map(({ nivel }) => Number(nivel)))),
  };
}

/** The error is "morada" when the zone looks like a street address. */
export async function guardarMontra(
  userId: string | undefined,
  enviado: Rascunho,
): Promise<Reply<ProfileSaved>> {
  return orStored(
    await postJson<ProfileSaved>('/api/app/profile/save', newIntention(), pedidoDe(enviado)),
    foundBy(
      () => lerMontra(userId),
      (montra) => ficouGuardado(enviado, montra),
    ),
  );
}
