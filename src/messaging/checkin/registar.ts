import { textOfFailure } from '@/core/backend/outcome';
import { recover } from '@/core/failures';
import { currentPosition, requestLocationPermission } from '@/platform/location';
import type { CheckinKind } from '../records';
import { enviarCarimbo } from './api';

export type ErroDoCheckin = 'checkin.error' | 'massagistaMarcNativa.erroGenerico' | 'comum.semResposta';

async function posicaoAtual() {
  const { granted } = await requestLocationPermission();
  return granted ? currentPosition({ accuracy: 'high' }) : null;
}

/** Stamps the booking with the phone's position. Resolves to the key of what went wrong, or null. */
export async function registar(bookingId: string, kind: CheckinKind): Promise<ErroDoCheckin | null> {
  const posicao = await posicaoAtual().catch(recover('checkin', null));
  if (!posicao) return 'checkin.error';
  const desfecho = await enviarCarimbo({ bookingId, kind, ...posicao });
  return desfecho === 'done' ? null : textOfFailure(desfecho, 'massagistaMarcNativa.erroGenerico');
}
