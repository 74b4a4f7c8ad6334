/*
 * Pins the edges of the dashboard rules: unknown against zero, the UTC day window and the alarm
 * limit.
 */
import { filasDe, linhaDasMarcacoes, rotuloDasChegadas } from './painel';

test('what is not known is never zero', () => {
  expect(filasDe(null).total).toBeNull();
  // An older reply without operacao: feedback has no count there, so it stays undefined and the
  // total is 2 + 0 + 1 = 3.
  const { filas, total } = filasDe({ openReports: 2, pendingCerts: 0, contestedPenalties: 1, totalUsers: 9 });
  expect([total, ...filas.map(({ contagem }) => contagem)]).toEqual([3, 2, 0, 1, undefined]);
});

test('the arrivals label counts UTC days', () => {
  // One hour into 15 March in UTC, so a 14-day window opens on 2 March.
  const agora = Date.parse('2026-03-15T01:00:00Z');
  expect(rotuloDasChegadas('2026-03-02', agora)).toBe('Chegadas · 14 dias');
  expect(rotuloDasChegadas('2026-03-03', agora)).toBe('Chegadas · desde 03/03');
});

// The limit is exclusive: 30 days is still quiet, and without bookings there is no alarm.
test.each([
  [12, 31, true],
  [12, 30, false],
  [0, 99, false],
])('%d bookings, the last %d days ago: alarm %s', (marcacoes, diasDesdeUltimaMarcacao, alarme) => {
  expect(linhaDasMarcacoes({ marcacoes, diasDesdeUltimaMarcacao }).alarme).toBe(alarme);
});
