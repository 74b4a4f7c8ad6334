import { MENU_PROPRIO, PERFIL_PROPRIO } from '@/marketplace/demo/propria';
import type { MontraEmEdicao } from './montra';

const { full_name, avatar_url, travel_fee_eur, headline, bio, experience, zone, service_mode, slug } =
  PERFIL_PROPRIO;

export const MONTRA_DE_AMOSTRA: MontraEmEdicao = {
  ...{ headline, bio, experience, zone, service_mode, slug },
  name: full_name,
  avatar: avatar_url,
  space_address: '',
  travel_fee_eur: String(travel_fee_eur),
  calendar_theme: 'sereno',
  foraDaProcura: null,
  services: MENU_PROPRIO,
  photos: [],
};
