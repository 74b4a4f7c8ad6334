import { z } from 'zod';
import { CERT_TYPES } from '@/rules/certificates/selos';
import type { CertSubmittedRequest } from '@/therapist/profile/certificates/certificados';
import { type Caller, get, post, refuse } from '../kit/route';
import { identityPage, onboardingStatus, payoutPage, startKyc, startPayout } from './onboarding';
import { AvailabilityRequest, saveAvailability } from './saveAvailability';
import { ProfileRequest, saveProfile } from './saveProfile';

const therapistId = ({ id, role }: Caller) => (role === 'massagista' ? id : refuse('papel', 409));

const Certificate = z.toZod<CertSubmittedRequest>()(z.object({ type: z.enum(CERT_TYPES) }));

export const routes = [
  get('/api/app/onboarding/status', { auth: 'user' }, ({ sql, user }) => onboardingStatus(sql, user.id)),
  post('/api/app/kyc/start', { auth: 'user' }, (context) => startKyc(context, therapistId(context.user))),
  post('/api/app/payout/start', { auth: 'user' }, (context) =>
    startPayout(context, therapistId(context.user)),
  ),
  ...identityPage.routes,
  ...payoutPage.routes,

  // A hosted server tells the reviewers. Here there is nobody to tell: they find the row in their queue.
  post('/api/app/cert/submitted', { auth: 'user', body: Certificate }, () => ({})),

  post('/api/app/availability/save', { auth: 'user', body: AvailabilityRequest }, ({ sql, user, body }) =>
    saveAvailability(sql, therapistId(user), body),
  ),
  post('/api/app/profile/save', { auth: 'user', body: ProfileRequest }, ({ sql, user, body }) =>
    saveProfile(sql, therapistId(user), body),
  ),
];
