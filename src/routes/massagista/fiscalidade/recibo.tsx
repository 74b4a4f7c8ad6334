export { Recibo as default } from '@/therapist/bookings/tax/receipt/Recibo';
