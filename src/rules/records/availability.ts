import type { Row } from './database';

/** Opening hours within one day, both HH:MM. The last session must be over by `end`. */
export type AvailabilityWindow = { start: string; end: string };

/** One weekday of the editor. A disabled day keeps its windows but never saves them. */
export type DaySlot = { enabled: boolean; windows: AvailabilityWindow[] };

/** Seven days, Monday first: the index is the stored weekday. */
export type AvailabilityWeek = DaySlot[];

/** A stored weekly window: Monday is 0, and the times are HH:MM or HH:MM:SS. */
export type JanelaSemanal = Row<'availability', 'weekday' | 'start_time' | 'end_time'>;

/** @public A row of `availability`. */
export type Availability = Omit<Row<'availability'>, 'id'>;

/** @public A row of `disponibilidade_publica`, the public form of `availability`. */
export type DisponibilidadePublica = Row<'disponibilidade_publica'>;

export type IntervaloOcupado = Row<'slots_ocupados', 'starts_at' | 'duration_min'>;

/** @public A row of `slots_ocupados`. It carries nothing about the client. */
export type SlotOcupado = Row<'slots_ocupados'>;

/** The body of `POST /api/app/availability/save`. It replaces the therapist's whole week. */
export type AvailabilitySaveRequest = { windows: (AvailabilityWindow & { weekday: number })[] };

/** @public */
export type AvailabilitySaveReply = { ok: boolean };
