export { Despesas as default } from '@/therapist/bookings/tax/expenses/Despesas';
