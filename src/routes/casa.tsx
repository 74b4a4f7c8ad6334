export { Casa as default } from '@/shell/Casa';
