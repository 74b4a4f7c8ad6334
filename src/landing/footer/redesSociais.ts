import { settings } from '@/core/settings';

type RedeSocial = {
  rede: string;
  /** The account's name, for screen readers. */
  utilizador: string;
  url: string;
  icone: string;
};

const { instagramHandle, facebookPage } = settings;

export const REDES_SOCIAIS: RedeSocial[] = [
  {
    rede: 'Instagram',
    utilizador: `@${instagramHandle}`,
    url: `https://www.instagram.com/${instagramHandle}`,
    icone: 'instagram',
  },
  {
    rede: 'Facebook',
    utilizador: facebookPage,
    url: `https://www.facebook.com/${facebookPage}`,
    icone: 'facebook',
  },
];

/** @public */
export const REDES_SOCIAIS_URLS = REDES_SOCIAIS.map(({ url }) => url);
