export { ClientePainel as default } from '@/client/home/ClientePainel';
