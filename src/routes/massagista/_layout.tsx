export { MassagistaLayout as default } from '@/shell/layouts/MassagistaLayout';
