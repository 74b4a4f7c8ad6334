export { Guardados as default } from '@/client/saved/Guardados';
