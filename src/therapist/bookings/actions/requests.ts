export type BookingRespondRequest = { bookingId: string; status: 'accepted' | 'declined' };
export type BookingRefuseRequest = { bookingId: string };
export type BookingReleaseRequest = { bookingId: string };
