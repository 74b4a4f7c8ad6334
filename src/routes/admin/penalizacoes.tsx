export { AdminPenalizacoes as default } from '@/admin/penalties/AdminPenalizacoes';
