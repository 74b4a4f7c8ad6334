export { EscolherPapel as default } from '@/shell/role/EscolherPapel';
