export { PedidoAceite as default } from '@/messaging/flash/accepted/PedidoAceite';
