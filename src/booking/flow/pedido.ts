import type { Translator } from '@/core/i18n/translator';
import { totalEur } from '@/rules/money/charges';
import { deslocacaoDoPedido } from '@/rules/money/prices';
import { zonaLegivel } from '@/rules/places/zonaLegivel';
import { type SessionLocation, seDesloca } from '@/rules/records/booking';
import type { BookingCreateRequest } from '@/rules/records/bookingApi';
import type { MassagistaPorLink, MassagistaService } from '@/rules/records/massagista';
import { servicoEDuracao } from '@/rules/services/servicoEDuracao';
import { horasLivresNoDia, slotIso } from '@/rules/slots/horasLivres';
import { diaCurto } from '@/rules/time/formats';
import { agoraDeRelogioMs } from '@/rules/time/relogio';
import type { EscolhaDoDia, Horario } from '../picker/vagas';

export type MassagistaAMarcar = Pick<
  MassagistaPorLink,
  'full_name' | 'avatar_url' | 'zone' | 'travel_fee_eur' | 'service_mode' | 'calendar_theme'
>;

export type DadosDaMarcacao = Horario & {
  services: readonly MassagistaService[];
  m: MassagistaAMarcar | null;
};

/** A choice made on the agenda, with its price. */
export type SessaoPedida = EscolhaDoDia & MassagistaService;

export type RascunhoDoPedido = { local: SessionLocation; morada: string; nota: string };

export type ResumoDoPedido = ReturnType<typeof resumoAtual>;

/** Null once the option is off the menu, or its start has passed or been taken. */
export function sessaoPossivel(
  escolha: EscolhaDoDia,
  dados: DadosDaMarcacao,
  nowMs: number,
): SessaoPedida | null {
  const { service, duration_min, date, time } = escolha;
  const opcao = dados.services.find((o) => o.service === service && o.duration_min === duration_min);
  const livres = horasLivresNoDia(date, duration_min, dados.windows, dados.busyList, agoraDeRelogioMs(nowMs));
  return opcao && livres.includes(time) ? { ...escolha, ...opcao } : null;
}

export function corpoDoPedido(
  massagistaId: string,
  sessao: SessaoPedida,
  { local, morada, nota }: RascunhoDoPedido,
): BookingCreateRequest {
  return {
    massagistaId,
    service: sessao.service,
    duration: sessao.duration_min,
    when: `${sessao.date}T${sessao.time}`,
    location: local,
    note: nota.trim() || null,
    address: seDesloca(local) ? morada.trim() : null,
  };
}

export function precosDoResumo(preco: number, deslocacao: number) {
  return { preco, deslocacao, total: totalEur(preco, deslocacao) };
}

export function resumoAtual(
  sessao: SessaoPedida,
  { local, morada }: RascunhoDoPedido,
  m: MassagistaAMarcar | null,
  t: Translator<'marcarNativa'>,
  locale: string,
) {
  const deslocacao = deslocacaoDoPedido(sessao.price_eur, m?.travel_fee_eur, local);
  const sitio = seDesloca(local) ? morada.trim() : zonaLegivel(m?.zone);

  return {
    servico: servicoEDuracao(sessao, locale),
    quando: `${diaCurto(slotIso(sessao.date, sessao.time), locale)} · ${sessao.time}`,
    onde: [t(`localOpc.${local}`), sitio].filter(Boolean).join(' · '),
    ...precosDoResumo(sessao.price_eur, deslocacao),
  };
}
