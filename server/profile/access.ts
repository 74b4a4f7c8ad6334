import { endpoint, procedure } from '../kit/access';

export const access = [
  procedure('can_self_switch_to_client', 'users'),
  procedure('self_switch_to_client', 'users'),

  endpoint('GET /api/app/onboarding/status', 'users'),
  endpoint('POST /api/app/kyc/start', 'users'),
  endpoint('POST /api/app/payout/start', 'users'),
  endpoint('POST /api/app/cert/submitted', 'users'),
  endpoint('POST /api/app/availability/save', 'users'),
  endpoint('POST /api/app/profile/save', 'users'),
];
