import type { JanelaSemanal } from '@/rules/records/availability';

export const HORARIO_DE_AMOSTRA: JanelaSemanal[] = [
  ...[0, 1, 3, 4].map((weekday) => ({ weekday, start_time: '09:00', end_time: '18:00' })),
  { weekday: 2, start_time: '09:00', end_time: '13:00' },
  { weekday: 2, start_time: '15:00', end_time: '19:00' },
];
