export { Marcacoes as default } from '@/booking/list/Marcacoes';
