export { RelampagoCliente as default } from '@/messaging/flash/request/RelampagoCliente';
