export { Resumo as default } from '@/therapist/bookings/tax/summary/Resumo';
