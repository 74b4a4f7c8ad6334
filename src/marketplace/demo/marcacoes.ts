import { MOCK_USER } from '@/core/auth/mockSession';
import type { IntervaloOcupado } from '@/rules/records/availability';
import type { BookingDetalhe } from '@/rules/records/booking';
import { slotIso } from '@/rules/slots/horasLivres';
import { type HoraDeRelogio, hojeYmd } from '@/rules/time/relogio';
import { DAY_MS } from '@/rules/time/units';
import { INES, MARTA, RUI, TIAGO } from './massagistas';
import { demoPerfil } from './perfil';

const MARCACOES = [
  {
    dias: 3,
    hora: '10:00',
    m: MARTA,
    service: 'drenagem',
    duration_min: 60,
    price_eur: 63,
    status: 'pending',
    payment_status: 'none',
  },
  {
    dias: 5,
    hora: '15:30',
    m: TIAGO,
    service: 'desportiva',
    duration_min: 90,
    price_eur: 73,
    status: 'accepted',
    payment_status: 'none',
  },
  {
    dias: 2,
    hora: '15:00',
    m: INES,
    service: 'relaxamento',
    duration_min: 90,
    price_eur: 90,
    travel_fee_eur: 5,
    location: 'casa-cliente',
    status: 'accepted',
    payment_status: 'paid',
  },
  {
    dias: -8,
    hora: '17:00',
    m: RUI,
    service: 'shiatsu',
    duration_min: 60,
    price_eur: 65,
    status: 'completed',
    payment_status: 'released',
  },
  {
    dias: -20,
    hora: '09:30',
    m: INES,
    service: 'terapeutica',
    duration_min: 90,
    price_eur: 73,
    status: 'declined',
    payment_status: 'none',
    refund_amount_cents: 0,
  },
] as const;

const POR_OMISSAO = {
  cliente_id: MOCK_USER.id,
  kind: 'normal' as const,
  group_id: null,
  resposta_ate: null,
  location: null,
  travel_fee_eur: 0,
  comissao_bps: null,
  release_requested_at: null,
  refund_amount_cents: null,
  note: null,
  cliente_nome: null,
  massagista_zona: null,
  cliente_nome_confirmado: false,
  cliente_genero: null,
  cliente_genero_verificado: false,
  cliente_recommend_pct: null,
  cliente_recommend_count: 0,
  viewer_reviewed: false,
  viewer_blocked: false,
};

/** A session at HH:MM, so many days from today. */
export function daquiA(dias: number, hora: string): HoraDeRelogio {
  return slotIso(hojeYmd(Date.now() + dias * DAY_MS), hora);
}

export function demoMarcar(key: string) {
  const busyList: IntervaloOcupado[] = [
    { starts_at: daquiA(1, '10:00'), duration_min: 60 },
    { starts_at: daquiA(2, '15:00'), duration_min: 90 },
  ];
  const { m, services, availability } = demoPerfil(key);
  return { services, windows: availability, busyList, m };
}

export function demoMarcacoesCliente() {
  return MARCACOES.map(
    ({ dias, hora, m, ...marcacao }, index): BookingDetalhe => ({
      ...POR_OMISSAO,
      ...marcacao,
      id: `demo-booking-${index}`,
      starts_at: daquiA(dias, hora),
      created_at: new Date(Date.now() + (Math.min(dias, 0) - 2) * DAY_MS).toISOString(),
      massagista_id: m.id,
      massagista_nome: m.full_name,
      massagista_avatar: m.avatar_url,
    }),
  );
}
