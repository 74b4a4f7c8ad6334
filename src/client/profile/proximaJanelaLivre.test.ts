import { proximaJanelaLivre } from './proximaJanelaLivre';

const janela = (weekday: number, start_time: string, end_time: string) => ({ weekday, start_time, end_time });
const HOJE = janela(6, '09:00:00', '18:00:00');

test.each([
  ['10:05', [HOJE], { emDias: 0, hora: '12:00' }],
  ['17:00', [HOJE, janela(0, '09:15', '12:00')], { emDias: 1, hora: '09:30' }],
  ['23:00', [janela(2, '14:00', '16:00'), janela(2, '09:00', '12:00')], { emDias: 3, hora: '09:00' }],
  ['17:00', [HOJE], null],
  ['08:00', [janela(0, '09:15', '09:30')], null],
])('on a Sunday at %s in Lisbon, %j gives %j', (hora, janelas, esperado) => {
  const livre = proximaJanelaLivre(janelas, Date.parse(`2026-11-08T${hora}Z`));
  expect(livre && { emDias: livre.emDias, hora: livre.hora }).toEqual(esperado);
});
