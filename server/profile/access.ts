import { endpoint, procedure } from '../kit/access';

export const access = [
  procedure('can_self_switch_to_client', 'users'),
  procedure('self_switch_to_client', 'users'),

  endpoint('GET /api/app/onboarding/status', 'users'),
  endpoint(
    'POST /api/app/kyc/start',
    'users',
    async ({ therapist }, sql) => {
      await sql.update('profiles', therapist.id, { kyc_status: 'expired' });
      return {};
    },
    'massagista',
  ),
  endpoint('POST /api/app/payout/start', 'users', () => ({}), 'massagista'),
  endpoint('POST /api/app/cert/submitted', 'users', () => ({ type: 'dgert' }), 'massagista'),
  endpoint(
    'POST /api/app/availability/save',
    'users',
    () => ({ windows: [{ weekday: 2, start: '09:00', end: '13:00' }] }),
    'massagista',
  ),
  endpoint(
    'POST /api/app/profile/save',
    'users',
    () => ({
      full_name: 'Marta Simões',
      headline: '',
      bio: '',
      experience: '',
      zone: 'Tomar',
      lugares: [],
      space_address: '',
      travel_fee_eur: 0,
      service_mode: 'ambos',
      calendar_theme: 'noite',
      services: [{ service: 'relaxamento', duration_min: 60, price_eur: 70 }],
    }),
    'massagista',
  ),
];
