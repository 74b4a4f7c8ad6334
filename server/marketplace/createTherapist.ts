import type { CertType } from '@/rules/certificates/selos';
import type { JanelaSemanal } from '@/rules/records/availability';
import type { MassagistaService } from '@/rules/records/massagista';
import { createAccount, type Person } from '../accounts/createAccount';
import { regionOf } from '../geo/gazetteer';
import type { Row, Sql } from '../kit/sql';

export type Place = { nome: string; lat: number; lng: number };

export type TherapistPlan = {
  /** Columns of `profiles`, over those of an approved therapist with payouts. */
  profile: Row;
  services: MassagistaService[];
  hours: JanelaSemanal[];
  places: Place[];
  /** Rows of `certifications`, verified unless they say otherwise. */
  certificates: (Row & { type: CertType })[];
};

export const weeklyHours = (weekdays: number[], start_time: string, end_time: string) =>
  weekdays.map((weekday): JanelaSemanal => ({ weekday, start_time, end_time }));

export async function createTherapist(sql: Sql, person: Person, plan: TherapistPlan) {
  await createAccount(sql, person, {
    role: 'massagista',
    zone: plan.places.map(({ nome }) => nome).join(', ') || null,
    kyc_status: 'approved',
    stripe_account_id: `acct_local_${person.id.slice(0, 8)}`,
    stripe_onboarded: true,
    pais: 'PT',
    ...plan.profile,
  });

  const places = plan.places.map((place) => ({ ...place, region: regionOf(place) }));
  const own = (rows: object[]) => rows.map((row) => ({ massagista_id: person.id, ...row }));
  await sql.insertAll('massagista_services', own(plan.services));
  await sql.insertAll('availability', own(plan.hours));
  await sql.insertAll('massagista_lugares', own(places));
  await sql.insertAll(
    'certifications',
    own(plan.certificates.map((row) => ({ status: 'verified', ...row }))),
  );
}
