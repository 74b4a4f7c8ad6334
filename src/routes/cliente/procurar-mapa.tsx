export { ProcurarMapa as default } from '@/globe/flat/ProcurarMapa';
