// The database's refusals that are an answer, and not a failure worth a retry.

/** The row is already there. */
export const LINHA_REPETIDA = '23505';

/** An id that is no UUID, as in a mistyped link. */
export const ID_MAL_FORMADO = '22P02';
