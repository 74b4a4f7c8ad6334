export { MarcarLayout as default } from '@/booking/flow/MarcarLayout';
