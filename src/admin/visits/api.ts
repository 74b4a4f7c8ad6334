/*
 * Binds the shared `ler` to the visits name and sample reply.
 */
import { ler } from '../kit/api';
import { MOCK_VISITAS } from './samples';

export const lerVisitas = () => ler('visitas', MOCK_VISITAS);
