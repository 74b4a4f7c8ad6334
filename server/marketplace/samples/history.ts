import type { Booking } from '@/rules/records/booking';
import { sessionAt } from '../../kit/dates';
import { ACCOUNTS, seedId } from '../../kit/people';
import { cycle } from '../../kit/seed';
import type { BookingPlan } from '../createBookings';
import { CLIENTS, type SampleTherapist } from './people';
import { COMMENTS } from './texts';
import { isNewcomer, menuOf, planOf } from './therapists';

/** Past both milestones that earn a credit, and issued neither. */
const VETERAN = seedId('miguel.tavares');

/** What, where and for how much: the therapist's nth option, at a place where they work. */
export function sessionWith(therapist: SampleTherapist, index: number, nth: number, atHome: boolean) {
  const { service_mode, travel_fee_eur } = planOf(therapist, index).profile;
  const travels = service_mode === 'domicilio' || (service_mode === 'ambos' && atHome);
  return {
    massagista_id: therapist.id,
    ...cycle(menuOf(therapist, index), nth),
    location: travels ? ('casa-cliente' as const) : ('espaco-massagista' as const),
    travel_fee_eur: travels ? Number(travel_fee_eur) : 0,
  };
}

/** The finished sessions behind a therapist's rating: over a year of them for massagista@. */
export function pastSessionsOf(therapist: SampleTherapist, index: number): BookingPlan[] {
  if (isNewcomer(index)) return [];
  const usual = index === 0 ? 36 : 3 + ((index * 7) % 13);
  const [count, daysApart] = therapist.id === VETERAN ? [152, 2] : [usual, 11];
  return Array.from({ length: count }, (_, nth) => {
    const withOurClient = index === 0 ? nth % 6 === 1 : nth === 0 && index % 8 === 2;
    return {
      state: 'concluida',
      ...sessionWith(therapist, index, nth, nth % 3 === 1),
      cliente_id: withOurClient ? ACCOUNTS.cliente.id : clientFor(therapist, index, nth).id,
      starts_at: sessionAt(
        -12 - (index % 10) - nth * daysApart,
        cycle(['10:00', '15:30', '17:00', '11:30'], nth),
      ),
    };
  });
}

function clientFor(therapist: SampleTherapist, index: number, nth: number) {
  const { accepts_gender } = planOf(therapist, index).profile;
  const welcome = CLIENTS.filter(({ gender }) => accepts_gender === 'todos' || accepts_gender === gender);
  return cycle(welcome, index + nth * 5);
}

/** The client's review of a finished session and, for most, the therapist's of the client. */
export function reviewsOf(booking: Booking, index: number) {
  const rating = cycle([5, 5, 4, 5, 5, 5, 5, 4, 5, 5, 5, 5, 5, 4, 5, 5, 3, 5, 5, 5, 5, 5, 5], index);
  const review = { booking_id: booking.id, created_at: booking.released_at, recommend: true };
  const comment = cycle(COMMENTS[rating] ?? [], index);
  const byClient = { ...review, author_id: booking.cliente_id, rating, comment, recommend: rating > 3 };
  return index % 4 === 3 ? [byClient] : [byClient, { ...review, author_id: booking.massagista_id }];
}
