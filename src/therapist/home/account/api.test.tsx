import { backend, withStatus } from '@test/fakeBackend';
import { MOCK_SESSION, MOCK_USER } from '@/core/auth/mockSession';
import { supabase } from '@/core/backend/supabase';
import type { Again } from '@/core/failures';
import { lerCheckin } from '../checkin/api';
import { lerPainel } from '../dashboard/api';
import { lerPagina } from '../page/api';
import { lerVistaDoCliente } from '../preview/api';
import { CONTA_NOVA } from './samples';

const DA_CONTA = ['profiles', 'massagista_services', 'availability', 'certifications'];
const DA_MONTRA = ['massagista_photos', 'massagista_reviews_publicos'];
const RESPOSTAS: Record<string, object> = {
  ...Object.fromEntries([...DA_CONTA, ...DA_MONTRA].map((tabela) => [tabela, []])),
  profiles: CONTA_NOVA.perfil,
  massagistas_por_link: [],
  massagista_stats_publicos: [{ total_feitas: 3 }],
  bookings: [],
  booking_transfers: [],
  milestone_credits_carteira: [],
  premios_checkin: [{ id: 'premio', ate_dia: '2026-01-01', usado_booking_id: null }],
  checkins_diarios: [],
};

it.each<[string, (again: Again) => Promise<unknown>, string[]]>([
  ['home page', (again) => lerPagina(MOCK_USER.id, undefined, again), ['bookings']],
  ['dashboard', (again) => lerPainel(MOCK_USER.id, undefined, again), ['bookings']],
  ['check-in', lerCheckin, ['premios_checkin', 'checkins_diarios']],
  [
    'preview',
    (again) => lerVistaDoCliente(MOCK_USER.id, again),
    [...DA_CONTA, ...DA_MONTRA, 'massagistas_por_link'],
  ],
])(
  'the %s first fails with a read it cannot do without, and later only with the bookings',
  async (...caso) => {
    const [, ler, esperadas] = caso;
    jest.spyOn(supabase, 'storedSession').mockResolvedValue(MOCK_SESSION);
    backend.on('HEAD /rest/v1/bookings', () => new Response(null, { headers: { 'Content-Range': '*/3' } }));
    const responder = (avariada?: string) => {
      for (const [tabela, resposta] of Object.entries(RESPOSTAS))
        backend.on(`GET /rest/v1/${tabela}`, () => (tabela === avariada ? withStatus(500) : resposta));
    };
    responder();
    const parts = new Map();
    const inteira = await ler({ parts });
    const essenciais: string[] = [];

    for (const avariada of Object.keys(RESPOSTAS)) {
      responder(avariada);
      await ler({}).catch(() => essenciais.push(avariada));
      if (avariada !== 'bookings') expect(await ler({ parts: new Map(parts) })).toEqual(inteira);
    }
    expect(essenciais).toEqual(esperadas);
  },
);
