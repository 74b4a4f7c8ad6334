import { confirmAlert } from '@/platform/confirmAlert';
import type { Pergunta } from './texto';

export const confirmar = (pergunta: Pergunta) => confirmAlert({ ...pergunta, cancel: 'Cancelar' });
