export { Procurar as default } from '@/search/Procurar';
