/** The intervals a therapist may choose, besides off. */
export const SEMANAS_DOS_LEMBRETES = [3, 4, 6, 8] as const;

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
