import { confirmAlert } from '@/platform/confirmAlert';
import type { PedidoDeConfirmacao } from './texto';

export const confirmar = (pergunta: PedidoDeConfirmacao) => confirmAlert({ ...pergunta, cancel: 'Cancelar' });
