import type { DadosDoGlobo, MassagistaNoGlobo } from '@/globe/zones/massagistaNoGlobo';
import { weekdayUTC } from '@/rules/time/calendario';
import type { LeiturasDoGlobo } from '../records';

const SEM_DADOS: MassagistaNoGlobo = {
  nome: null,
  foto: null,
  preco: null,
  rating: null,
  reviews: 0,
  servicos: [],
  certs: [],
  modo: null,
  dias: 0,
  livre: false,
  hoje: false,
};

export const trabalhaNoDia = (dias: number | null, dia: number) => (((dias ?? 0) >> dia) & 1) === 1;

/** One record for each therapist that either read knows. */
export function montarDados({ montra, agenda }: Omit<LeiturasDoGlobo, 'pontos'>, agora: Date): DadosDoGlobo {
  const dados = new Map<string, MassagistaNoGlobo>();
  for (const linha of montra) {
    dados.set(linha.id, {
      ...SEM_DADOS,
      nome: linha.full_name,
      foto: linha.avatar_url,
      preco: linha.price_eur,
      rating: linha.avg_rating,
      reviews: linha.review_count ?? 0,
      servicos: linha.services ?? [],
      certs: linha.verified_certs ?? [],
      modo: linha.service_mode,
      dias: agenda ? 0 : null,
    });
  }
  for (const { massagista_id: id, dias, livre_agora, livre_hoje } of agenda ?? []) {
    const hoje = livre_hoje ?? trabalhaNoDia(dias, weekdayUTC(agora));
    dados.set(id, { ...(dados.get(id) ?? SEM_DADOS), dias, livre: livre_agora, hoje });
  }
  return dados;
}
