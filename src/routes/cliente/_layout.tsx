export { ClienteLayout as default } from '@/shell/layouts/ClienteLayout';
