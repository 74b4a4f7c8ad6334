export { MontraScreen as default } from '@/therapist/profile/editor/MontraScreen';
