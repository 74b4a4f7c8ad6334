export { AppReturn as default } from '@/therapist/profile/onboarding/AppReturn';
