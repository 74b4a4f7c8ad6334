import type { ComunidadeRespostaPublica, ComunidadeTopicoPublico } from '../records';

export type DadosDoTopico = {
  topico: ComunidadeTopicoPublico;
  /** Null while they are not known. */
  respostas: ComunidadeRespostaPublica[] | null;
  /** Whether the viewer may answer and vote here; null while that is not known. */
  podeResponder: boolean | null;
};

type Resposta = Pick<ComunidadeRespostaPublica, 'id' | 'votos_n' | 'created_at'>;

/** The accepted answer apart; the others by votes, and the older first among equals. */
export function arrumarRespostas<R extends Resposta>(respostas: readonly R[], aceiteId: string | null) {
  return {
    aceite: respostas.find(({ id }) => id === aceiteId),
    outras: respostas
      .filter(({ id }) => id !== aceiteId)
      .sort(
        (a, b) => (b.votos_n ?? 0) - (a.votos_n ?? 0) || Date.parse(a.created_at) - Date.parse(b.created_at),
      ),
  };
}
