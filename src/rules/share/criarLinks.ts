/** Raising it makes social networks fetch a profile's card picture again. */
export const VERSAO_DO_CARTAO = 3;

/** The addresses of a therapist's public page on `site` (scheme included, no trailing slash). */
export function criarLinks(site: string) {
  const linkDoPerfil = (slug: string) => `${site}/m/${slug}`;
  return {
    linkDoPerfil,
    linkDePartilha: (slug: string) => `${linkDoPerfil(slug)}?v=${VERSAO_DO_CARTAO}`,
    imagemDoCartao: (slug: string) => `${linkDoPerfil(slug)}/opengraph-image?v=${VERSAO_DO_CARTAO}`,
    linkVisivel: (slug: string) => linkDoPerfil(slug).replace(/^https?:\/\//, ''),
  };
}
