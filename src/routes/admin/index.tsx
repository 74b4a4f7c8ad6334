export { AdminIndex as default } from '@/admin/dashboard/AdminIndex';
