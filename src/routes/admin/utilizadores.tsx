export { AdminUtilizadores as default } from '@/admin/users/AdminUtilizadores';
