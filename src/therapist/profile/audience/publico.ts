/*
 * Shapes the audience for the card: raw stored values become a `Publico`, and a `Publico` becomes
 * a badge and a choice of description. `memoriaDe` also serves the write in `api.ts`, so loaded
 * and saved memories obey the same rule.
 */
import { type AcceptsGender, isPublicoAlvo, PUBLICO_ALVO_DEFAULT } from '@/rules/audience/publicoAlvo';
import {
  alcancavelPorLink,
  apareceNaProcura,
  type CondicoesDeVisibilidade,
} from '@/rules/therapist/visibilidade';

export type Publico = {
  valor: AcceptsGender;
  /** The audience to return to after a pause. */
  antes: Exclude<AcceptsGender, 'fechado'> | null;
  descobrivel: boolean;
};

export type SinaisDeConfianca = Pick<
  CondicoesDeVisibilidade,
  'kycAprovado' | 'temCertificadoVerificado' | 'desativada'
>;

/**
 * `fechado` is a valid audience but not a valid memory, because returning to it would not end the
 * pause. So `feminino` stays as it is, while `fechado` gives null.
 */
export function memoriaDe(antes: unknown): Publico['antes'] {
  return isPublicoAlvo(antes) && antes !== 'fechado' ? antes : null;
}

export function publicoDe(valor: unknown, antes: unknown, descobrivel: boolean): Publico {
  return { valor: isPublicoAlvo(valor) ? valor : PUBLICO_ALVO_DEFAULT, antes: memoriaDe(antes), descobrivel };
}

/** The card's badge, and which description its search row carries. */
export function leituraDoPublico({ valor, descobrivel }: Publico, confianca: SinaisDeConfianca) {
  // The last three are taken as met because the card is not given them. A `visivel` badge
  // therefore speaks only for the pause, the listing and the trust signals.
  const condicoes: CondicoesDeVisibilidade = {
    ...confianca,
    discoverable: descobrivel,
    emPausa: valor === 'fechado',
    temServicos: true,
    temDisponibilidade: true,
    pagamentosLigados: true,
  };
  const verificado = confianca.kycAprovado && confianca.temCertificadoVerificado;

  // Tested first, so a therapist who is both paused and unlisted reads as paused.
  if (condicoes.emPausa) return { estado: 'pausa', tom: 'neutro', procura: 'porVerificar' } as const;
  if (apareceNaProcura(condicoes))
    return { estado: 'visivel', tom: 'confirmado', procura: 'onDesc' } as const;
  return {
    estado: 'fora',
    tom: verificado ? 'neutro' : 'espera',
    procura: alcancavelPorLink(condicoes) ? 'offDesc' : 'porVerificar',
  } as const;
}
