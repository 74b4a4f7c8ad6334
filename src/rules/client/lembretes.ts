/** The intervals a therapist may choose, besides off. */
export const SEMANAS_DOS_LEMBRETES: readonly number[] = [3, 4, 6, 8];
/** @public */
export const SEMANAS_POR_DEFEITO = 4;

/** `value` as a number when it is one of the intervals, else null. */
export function semanasValidas(value: unknown): number | null {
  return SEMANAS_DOS_LEMBRETES.find((semanas) => semanas === Number(value)) ?? null;
}

export type LembretesReply = {
  massagista: {
    /** The therapist has the reminders tool of the reputation pass. */
    tem: boolean;
    semanas: number | null;
    lembrados: number;
    voltaram: number;
  };
  /** The user wants to be reminded to book again. */
  cliente: boolean;
};

export type LembretesPostRequest = { ligado: boolean } | { semanas: number | null };
