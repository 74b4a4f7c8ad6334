/*
 * Gathers a therapist's account, link view and extras, and leaves it to `vistaDoCliente` to decide
 * what the preview shows.
 */
import type { Again } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import { PROPRIA } from '@/marketplace/demo/massagistas';
import { lerConta, lerExtras, lerPorLink } from '../account/api';
import { contaDeAmostra, extrasDeAmostra } from '../account/samples';
import { type VistaDoCliente, vistaDoCliente } from './alcance';

/** All or nothing: a page with a part missing is not what clients see. */
export async function lerVistaDoCliente(
  id: string | undefined,
  again: Again,
): Promise<VistaDoCliente | null> {
  // Comes before the id check, so samples need no signed-in user.
  if (SAMPLES) return vistaDoCliente(contaDeAmostra(), PROPRIA, extrasDeAmostra());
  if (!id) return null;

  // The reads run side by side, and one rejection rejects the whole call.
  const [conta, porLink, extras] = await Promise.all([
    lerConta(id, again),
    lerPorLink(id, again),
    lerExtras(id, again),
  ]);
  return vistaDoCliente(conta, porLink, extras);
}
