export { Saude as default } from '@/client/health/Saude';
