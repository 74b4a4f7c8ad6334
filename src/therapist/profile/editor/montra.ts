import type { CalendarTheme, MassagistaService, ServiceMode } from '@/rules/records/massagista';
import type { ForaDaProcura } from '@/rules/therapist/sentences/portas';
import type { MassagistaPhoto } from '../photos/foto';
import type { Lugar } from '../places/lugar';

/** The therapist's own words, which are tidied as they are stored. */
export type TextosDoPerfil = {
  headline: string;
  bio: string;
  experience: string;
  zone: string;
  space_address: string;
};

type CamposDoPerfil = TextosDoPerfil & {
  service_mode: ServiceMode;
  calendar_theme: CalendarTheme;
};

/** The profile as its fields hold it. */
export type CamposDaMontra = CamposDoPerfil & { name: string; travel_fee_eur: string };

/** What the editor loads. */
export type MontraEmEdicao = CamposDaMontra & {
  avatar: string | null;
  foraDaProcura: ForaDaProcura | null;
  /** Only while the public page opens. */
  slug: string | null;
  services: MassagistaService[];
  photos: MassagistaPhoto[];
  maxFotos?: number;
};

/** The body of `POST /api/app/profile/save`. `services` replaces the whole menu. */
export type ProfileSaveRequest = CamposDoPerfil & {
  full_name: string;
  lugares: Lugar[];
  travel_fee_eur: number;
  services: MassagistaService[];
};

export type ProfileSaved = { nomeRecusado?: boolean; nomeGuardado?: string };

/** Changes the loaded profile in place, once the change is stored. */
export type MudarMontra = (mudanca: (montra: MontraEmEdicao) => MontraEmEdicao) => void;
