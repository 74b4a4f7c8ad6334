import { serviceLabel } from '@/rules/services/textos';
import { duracaoNaFrase } from '@/rules/time/formats';
import type { Pedido } from './records';

export function linhaDoServico(pedido: Pick<Pedido, 'service' | 'duration_min'>, locale: string): string {
  return `${serviceLabel(pedido.service, locale)} · ${duracaoNaFrase(pedido.duration_min, locale)}`;
}
