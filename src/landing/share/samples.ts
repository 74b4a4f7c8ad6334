import { WEB_PREVIEW } from '@/core/settings';

/** What a preview build shows until the web host names a therapist. */
export const PERFIL_INICIAL = WEB_PREVIEW ? { slug: 'ines-carvalho-demo', nome: 'Inês Carvalho' } : null;
