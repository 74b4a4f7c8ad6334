export { AdminVisitas as default } from '@/admin/visits/AdminVisitas';
