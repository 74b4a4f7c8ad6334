import type { ServiceMode } from '@/rules/records/massagista';

export interface MassagistaNoGlobo {
  nome: string | null;
  /** The avatar's stored path. */
  foto: string | null;
  servicos: readonly string[];
  certs: readonly string[];
  /** Free now. */
  livre: boolean;
  /** Free today. */
  hoje: boolean;
  /** The weekdays worked: bit 0 is Monday. Null while no agenda has been read. */
  dias: number | null;
  preco: number | null;
  rating: number | null;
  reviews: number;
  modo: ServiceMode | null;
}

/** The therapists' summaries by id. Someone on the map may have none. */
export type DadosDoGlobo = ReadonlyMap<string, MassagistaNoGlobo>;

export type FiltroDeDisponibilidade = 'agora' | 'hoje' | 'semana' | null;

export function passaNosFiltros(
  m: MassagistaNoGlobo | undefined,
  servico: string | null,
  disp: FiltroDeDisponibilidade,
  cert: string | null = null,
): boolean {
  if (servico && !m?.servicos.includes(servico)) return false;
  if (cert && !m?.certs.includes(cert)) return false;
  if (!disp) return true;
  if (!m) return false;
  if (disp === 'agora') return m.livre;
  return disp === 'hoje' ? m.hoje : m.dias !== 0;
}
