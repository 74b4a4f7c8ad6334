import { randomBytes } from 'node:crypto';
import { z } from 'zod';
import type { ComunidadeArtigosPostRequest, ComunidadeArtigosReply } from '@/community/requests';
import { categoriaPorId } from '@/rules/community/categorias';
import { capaServe } from '@/rules/community/limites';
import { semAcentos } from '@/rules/text/semAcentos';
import { get, refuse } from '../kit/route';
import { refuseContacts } from './moderation';
import { BASE, fitting, isProfessional, publish, SIGNED_IN, write } from './writing';

const article = z.toZod<ComunidadeArtigosPostRequest>()(
  z.object({
    titulo: z.string(),
    resumo: z.string().nullable(),
    corpo: z.string(),
    capaUrl: z.string().trim().refine(capaServe).nullable(),
    categoria: z.string().refine(categoriaPorId).nullable(),
  }),
);

/** The random ending keeps apart articles of one title, and gives an address to a title in another script. */
function slugFor(title: string) {
  const words = semAcentos(title).match(/[a-z0-9]+/g) ?? [];
  return [...words.slice(0, 8), randomBytes(3).toString('hex')].join('-');
}

export const articleRoutes = [
  get(
    `${BASE}/artigos`,
    SIGNED_IN,
    async (context): Promise<ComunidadeArtigosReply> => ({ podePublicar: await isProfessional(context) }),
  ),

  write('artigos', article, async (context) => {
    const { body } = context;
    if (!(await isProfessional(context))) refuse('comunidade.artigos.soVerificados', 403);

    const titulo = fitting('titulo', body.titulo, 'tituloCurto');
    const resumo = fitting('resumo', body.resumo ?? '') || null;
    const corpo = fitting('artigo', body.corpo, 'artigoCurto');
    refuseContacts([titulo, resumo, corpo].join('\n'), { fontesCitaveis: true });

    const slug = slugFor(titulo);
    await publish(context, 'artigos', {
      slug,
      titulo,
      resumo,
      corpo,
      capa_url: body.capaUrl,
      categoria: body.categoria,
    });
    return { slug };
  }),
];
