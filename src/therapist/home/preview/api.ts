import { SAMPLES } from '@/core/settings';
import { PROPRIA } from '@/marketplace/demo/massagistas';
import { contarMassagensFeitas } from '@/pass/milestones/api';
import { lerAvaliacoes, lerConta, lerGaleria, lerPorLink } from '../account/api';
import { contaDeAmostra, extrasDeAmostra } from '../account/samples';
import { type VistaDoCliente, vistaDoCliente } from './alcance';

/** All or nothing: a page with a part missing is not what clients see. */
export async function lerVistaDoCliente(id: string | undefined): Promise<VistaDoCliente | null> {
  if (SAMPLES) return vistaDoCliente(contaDeAmostra(), PROPRIA, extrasDeAmostra());
  if (!id) return null;

  const [conta, porLink, gallery, reviews, totalFeitas] = await Promise.all([
    lerConta(id),
    lerPorLink(id),
    lerGaleria(id),
    lerAvaliacoes(id),
    contarMassagensFeitas(id),
  ]);
  return vistaDoCliente(conta, porLink, { massagistaId: id, gallery, reviews, totalFeitas });
}
