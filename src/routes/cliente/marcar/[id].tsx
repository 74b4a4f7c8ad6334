export { Marcar as default } from '@/booking/flow/Marcar';
