export { Pilha as default } from '@/shell/layouts/Pilha';
