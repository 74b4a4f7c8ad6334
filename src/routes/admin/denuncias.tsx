export { AdminDenuncias as default } from '@/admin/reports/AdminDenuncias';
