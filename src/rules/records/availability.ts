import type { HoraDeRelogio } from '@/rules/time/relogio';

/** Opening hours within one day, both HH:MM. The last session must be over by `end`. */
export type AvailabilityWindow = { start: string; end: string };

/** One weekday of the editor. A disabled day keeps its windows but never saves them. */
export type DaySlot = { enabled: boolean; windows: AvailabilityWindow[] };

/** Seven days, Monday first: the index is the stored weekday. */
export type AvailabilityWeek = DaySlot[];

/** A stored weekly window: Monday is 0, and the times are HH:MM or HH:MM:SS. */
export type JanelaSemanal = { weekday: number; start_time: string; end_time: string };

/** A row of `availability`. */
export type Availability = JanelaSemanal & { massagista_id: string };

/** @public A row of `disponibilidade_publica`, the public form of `availability`. */
export type DisponibilidadePublica = Availability;

export type IntervaloOcupado = { starts_at: HoraDeRelogio; duration_min: number };

/** @public A row of `slots_ocupados`. It carries nothing about the client. */
export type SlotOcupado = IntervaloOcupado & { massagista_id: string };

/** The body of `POST /api/app/availability/save`. It replaces the therapist's whole week. */
export type AvailabilitySaveRequest = { windows: (AvailabilityWindow & { weekday: number })[] };

/** @public */
export type AvailabilitySaveReply = { ok: boolean };
