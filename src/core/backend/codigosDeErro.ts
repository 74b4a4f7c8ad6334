// The database's refusals that are an answer, and not a failure worth a retry.

/** The row is already there. */
export const LINHA_REPETIDA = '23505';

/** The session would overlap another of the same therapist. */
export const HORA_OCUPADA = '23P01';

/** A procedure's own refusal, for a reason that its message gives. */
export const RECUSA_DO_PROCEDIMENTO = 'P0001';
