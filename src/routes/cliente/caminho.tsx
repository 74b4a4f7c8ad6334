export { CaminhoDoCliente as default } from '@/pass/ladder/CaminhoDoCliente';
