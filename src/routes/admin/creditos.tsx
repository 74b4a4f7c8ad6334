export { AdminCreditos as default } from '@/admin/credits/AdminCreditos';
