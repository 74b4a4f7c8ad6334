export { MassagistaMarcacoes as default } from '@/therapist/bookings/list/MassagistaMarcacoes';
