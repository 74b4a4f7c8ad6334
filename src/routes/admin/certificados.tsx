export { AdminCertificados as default } from '@/admin/certificates/AdminCertificados';
