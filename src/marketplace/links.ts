import { settings } from '@/core/settings';
import { criarLinks } from '@/rules/share/criarLinks';

/** The product's web host, with its scheme and no trailing slash. */
export const SITE = settings.webOrigin;

export const { linkDoPerfil, linkDePartilha, imagemDoCartao, linkVisivel } = criarLinks(SITE);
