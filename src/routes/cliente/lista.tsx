export { Lista as default } from '@/client/list/Lista';
