export type BookingRespondRequest = { bookingId: string; status: 'accepted' | 'declined' };
/** `soSePorPagar`: the therapist was promised no penalty, so a booking paid meanwhile is to be left alone. */
export type BookingRefuseRequest = { bookingId: string; soSePorPagar?: boolean };
export type BookingReleaseRequest = { bookingId: string };
