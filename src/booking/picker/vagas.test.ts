import { diasDoHorizonte } from '@/rules/slots/horasLivres';
import { agoraDeRelogioMs } from '@/rules/time/relogio';
import { sessaoPossivel } from '../flow/pedido';
import { temaPorSlug } from './temas';
import { agruparServicos, duracaoAContar, gruposLivres, situacaoDoDia, vagasPorDia } from './vagas';

const SEGUNDA = '2026-07-06';
const services = [
  { service: 'shiatsu', duration_min: 90, price_eur: 80 },
  { service: 'shiatsu', duration_min: 60, price_eur: 85 },
  { service: 'relaxamento', duration_min: 120, price_eur: 70 },
] as const;
const grupos = agruparServicos(services);
const horario = { windows: [{ weekday: 0, start_time: '09:00', end_time: '11:00' }], busyList: [] };

// 09:30 on the Lisbon clock, which is an hour ahead in summer.
beforeAll(() => jest.useFakeTimers({ now: Date.parse(`${SEGUNDA}T08:30:00Z`) }));

it('puts the cheapest service first and its shortest option first', () => {
  expect(grupos.map(({ desde, opcoes }) => [desde, opcoes.map((opcao) => opcao.duration_min)])).toEqual([
    [70, [120]],
    [80, [60, 90]],
  ]);
});

it('counts by the preferred duration only when it is on offer', () => {
  expect(duracaoAContar(grupos, { service: 'shiatsu', duration: 90 })).toBe(90);
  expect(duracaoAContar(grupos, { service: 'shiatsu', duration: 120 })).toBe(60);
});

it('neither counts, offers nor keeps a start that has passed in Lisbon', () => {
  const relogioMs = agoraDeRelogioMs();
  expect(vagasPorDia([SEGUNDA, '2026-07-07', '2026-07-13'], 60, horario, relogioMs)).toEqual({
    [SEGUNDA]: 1,
    '2026-07-13': 3,
  });
  expect(gruposLivres(grupos, SEGUNDA, horario, relogioMs)).toEqual([
    { service: 'shiatsu', opcoes: [services[1]], desde: 85 },
  ]);

  const as = (time: string) =>
    sessaoPossivel({ ...services[1], date: SEGUNDA, time }, { ...horario, services, m: null }, Date.now());
  expect([as('09:00'), as('10:00')?.price_eur]).toEqual([null, 85]);
});

it.each([
  ['2026-07-05', 'passado'],
  [SEGUNDA, 'aberto'],
  ['2026-08-05', 'folga'],
  ['2026-08-10', 'foraDoPrazo'],
])('%s is %s', (dia, situacao) => {
  expect(situacaoDoDia(dia, diasDoHorizonte(), horario.windows)).toBe(situacao);
});

it('falls back to the first theme', () => {
  expect([null, 'neon', 'noite'].map((slug) => temaPorSlug(slug).slug)).toEqual([
    'sereno',
    'sereno',
    'noite',
  ]);
});
