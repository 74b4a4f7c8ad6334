import { Platform } from 'react-native';
import { listEventCalendars } from './calendar';

const isAndroid = Platform.OS === 'android';
const shared = { id: 'shared', allowsModifications: true, isPrimary: isAndroid ? false : undefined };
const own = { ...shared, id: 'own', isPrimary: isAndroid ? true : undefined };
/** Of an account that the person no longer looks at. */
const hidden = { ...own, id: 'hidden', isVisible: false };

const library = jest.requireMock('expo-calendar');
library.getCalendars = async () => (isAndroid ? [hidden, shared, own] : [shared, own]);

const primary = async () => (await listEventCalendars()).find((calendar) => calendar.isPrimary)?.id;

test("a phone's own calendar comes before a shared one", async () => {
  library.getDefaultCalendarSync = () => {
    if (isAndroid) throw new Error('The method or property Calendar.getDefaultCalendar is not available');
    return own;
  };
  expect(await primary()).toBe('own');
});

test('an iPhone may have no calendar for new events', async () => {
  library.getDefaultCalendarSync = () => {
    throw new Error('Could not find default calendar');
  };
  expect(await primary()).toBe(isAndroid ? 'own' : undefined);
});
