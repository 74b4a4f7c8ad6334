import { distanciaLegivel, minutosAteChegar } from './distancia';
import { comNovidade, estadoDoSeguimento, type Novidade, SEM_TRAJETO } from './seguimento';

const EU = { minha: { lat: 38, lng: -9 } };
const PAROU = { terapeuta: null };

const a = (metros: number, haSegundos = 0) => ({
  terapeuta: { lat: 38 + metros / 111_195, lng: -9, updated_at: new Date(-haSegundos * 1000).toISOString() },
});
const carimbo = (user_id: string, kind: 'in' | 'out') => ({ carimbos: [{ user_id, kind, created_at: 'x' }] });

test.each<[string, Novidade[]]>([
  ['espera', [EU, PAROU, carimbo('cliente', 'in')]],
  ['semMinha', [a(900)]],
  ['vivo', [a(900, 44), EU, {}]],
  ['antiga', [a(900, 46), EU]],
  ['chegouPerto', [a(120), EU, PAROU]],
  ['parou', [EU, a(120), a(200), PAROU]],
  ['parou', [a(120), PAROU, EU]],
  ['chegou', [a(900), carimbo('massagista', 'in')]],
  ['terminou', [a(900), carimbo('massagista', 'out')]],
])('the journey reads as %s', (estado, novidades) => {
  expect(estadoDoSeguimento(novidades.reduce(comNovidade, SEM_TRAJETO), 'massagista', 0).estado).toBe(estado);
});

test.each([
  [0.0123, { m: 50 }, 1],
  [0.7, { m: 700 }, 2],
  [0.974, { m: 950 }, 2],
  [0.976, { km: 1 }, 2],
  [12.4, { km: 12 }, 30],
])('%s km is shown as %j, %s minutes away', (km, distancia, minutos) => {
  expect([distanciaLegivel(km), minutosAteChegar(km)]).toEqual([distancia, minutos]);
});
