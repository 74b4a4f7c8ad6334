import { createCalendarEvent, listEventCalendars, requestCalendarAccess } from '@/platform/calendar';
import { instanteReal } from '@/rules/time/relogio';
import { juntarAoCalendario } from './juntarAoCalendario';

jest.mock('@/platform/calendar', () => ({
  requestCalendarAccess: jest.fn(),
  listEventCalendars: jest.fn(),
  createCalendarEvent: jest.fn(),
}));

const holidays = { id: 'holidays', allowsModifications: false, isPrimary: true };
const work = { id: 'work', allowsModifications: true };
const juntar = (startsAt = '2026-07-10T15:00:00Z') =>
  juntarAoCalendario({ titulo: 'Shiatsu', inicio: instanteReal(startsAt), duracaoMin: 90 });

beforeEach(() => {
  jest.mocked(requestCalendarAccess).mockResolvedValue(true);
  jest
    .mocked(listEventCalendars)
    .mockResolvedValue([holidays, work, { ...work, id: 'own', isPrimary: true }]);
});

test.each([
  ['2026-07-10T15:00:00Z', '2026-07-10T14:00:00Z', '2026-07-10T15:30:00Z'],
  ['2026-12-10T15:00:00Z', '2026-12-10T15:00:00Z', '2026-12-10T16:30:00Z'],
  ['2026-10-25T02:00:00Z', '2026-10-25T02:00:00Z', '2026-10-25T03:30:00Z'],
])('a session at %s goes to the primary calendar at its real instant', async (startsAt, start, end) => {
  expect(await juntar(startsAt)).toBe('ok');
  expect(createCalendarEvent).toHaveBeenLastCalledWith('own', {
    title: 'Shiatsu',
    startDate: new Date(start),
    endDate: new Date(end),
    alarms: [{ relativeOffset: -60 }],
  });
});

test('every failure is a result', async () => {
  jest.mocked(requestCalendarAccess).mockResolvedValueOnce(false);
  expect(await juntar()).toBe('sem-permissao');
  jest.mocked(listEventCalendars).mockResolvedValueOnce([holidays]);
  expect(await juntar()).toBe('erro');
  jest
    .mocked(createCalendarEvent)
    .mockRejectedValueOnce(Object.assign(new Error('full'), { code: 'E_EVENT_NOT_SAVED' }));
  expect(await juntar()).toBe('erro');
});
