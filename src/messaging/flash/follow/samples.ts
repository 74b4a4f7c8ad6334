import { INES } from '@/marketplace/demo/massagistas';
import { haMinutos, MORADA_DA_DEMO, POSICOES_DA_DEMO, relampagoDaDemo } from '@/marketplace/demo/relampago';
import type { Novidade } from './seguimento';

export function marcacaoDaDemo(id: string, cenario: string | undefined) {
  const b = {
    ...relampagoDaDemo(id),
    massagista_id: INES.id,
    massagista_nome: INES.full_name,
    massagista_avatar: INES.avatar_url,
    massagista_zona: INES.zone,
  };
  switch (cenario) {
    case 'porPagar':
      return { b: { ...b, payment_status: 'none' }, morada: null } as const;
    case 'expirou':
      return { b: { ...b, payment_status: 'none', created_at: haMinutos(25) }, morada: null } as const;
    case 'cancelada':
      return { b: { ...b, status: 'cancelled', payment_status: 'refunded' }, morada: null } as const;
    case 'espaco':
      return {
        b: { ...b, location: 'espaco-massagista', travel_fee_eur: 0 },
        morada: MORADA_DA_DEMO,
      } as const;
    default:
      return { b, morada: null };
  }
}

export function trajetoDaDemo(cenario: string | undefined): Novidade {
  const { cliente, massagista } = POSICOES_DA_DEMO;
  const minha = cenario === 'semLocalizacao' ? null : cliente;
  switch (cenario) {
    case 'chegou':
      return { terapeuta: null, carimbos: [{ user_id: INES.id, kind: 'in', created_at: haMinutos(2) }] };
    case 'espera':
      return { terapeuta: null };
    case 'parou':
      return { terapeuta: null, jaPartilhou: true };
    default:
      return { minha, terapeuta: { ...massagista, updated_at: haMinutos(cenario === 'antiga' ? 4 : 0) } };
  }
}
