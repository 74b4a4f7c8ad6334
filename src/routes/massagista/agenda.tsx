export { AgendaScreen as default } from '@/therapist/bookings/agenda/AgendaScreen';
