export { Fiscalidade as default } from '@/therapist/bookings/tax/hub/Fiscalidade';
