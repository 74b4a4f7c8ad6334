import { serviceLabel } from '@/rules/services/textos';
import { formatDuration } from '@/rules/time/formats';
import type { Pedido } from './records';

export function linhaDoServico(pedido: Pick<Pedido, 'service' | 'duration_min'>, locale: string): string {
  return `${serviceLabel(pedido.service, locale)} · ${formatDuration(pedido.duration_min)}`;
}
