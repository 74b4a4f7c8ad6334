import type { DadosDaMontra } from '@/client/montra/dados';
import { montraDoPerfil } from '@/client/profile/dadosDoPerfil';
import type { MassagistaPorLink } from '@/rules/records/massagista';
import { apareceNaProcura, type Impedimento, oQueImpede } from '@/rules/therapist/visibilidade';
import { type Conta, type ExtrasDaMontra, montraPropria, visibilidadeDe } from '../account/conta';

/** Who can reach a therapist's page: anyone searching, those who hold its link, or nobody. */
export type Alcance = 'procura' | 'soPorLink' | 'ninguem';

export type VistaDoCliente = { d: DadosDaMontra; alcance: Alcance; falta: Impedimento[] };

/** What clients are served when the public view has the therapist; otherwise what they would be. */
export function vistaDoCliente(
  conta: Conta,
  porLink: MassagistaPorLink | null,
  extras: ExtrasDaMontra,
): VistaDoCliente {
  const propria = montraPropria(conta, extras);
  const condicoes = visibilidadeDe(conta);

  if (porLink) {
    const listas = {
      ...extras,
      m: porLink,
      isFav: false,
      services: propria.services,
      availability: conta.availability,
    };
    return {
      d: montraDoPerfil(porLink, listas, porLink.full_name ?? ''),
      alcance: apareceNaProcura(condicoes) ? 'procura' : 'soPorLink',
      falta: [],
    };
  }

  return { d: propria, alcance: 'ninguem', falta: oQueImpede(condicoes) };
}
