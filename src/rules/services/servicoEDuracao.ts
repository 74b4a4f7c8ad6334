import { duracaoNaFrase } from '@/rules/time/formats';
import { serviceLabel } from './textos';

type Sessao = { service: string | null; duration_min: number };

/** "Relaxamento · 1 h", or the duration alone for a session without a service. */
export function servicoEDuracao({ service, duration_min }: Sessao, locale: string): string {
  const duracao = duracaoNaFrase(duration_min, locale);
  return service ? `${serviceLabel(service, locale)} · ${duracao}` : duracao;
}
