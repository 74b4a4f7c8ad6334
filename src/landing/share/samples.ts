import { SAMPLES } from '@/core/settings';
import { INES } from '@/marketplace/demo/massagistas';

/** What a sample build shows until the web host names a therapist. Her card is a file in `server/public/`. */
export const PERFIL_INICIAL = SAMPLES ? { slug: INES.slug, nome: INES.full_name } : null;
