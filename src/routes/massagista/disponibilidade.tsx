export { DisponibilidadeScreen as default } from '@/therapist/profile/availability/DisponibilidadeScreen';
