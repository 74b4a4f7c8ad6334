export { ClienteMais as default } from '@/client/more/ClienteMais';
