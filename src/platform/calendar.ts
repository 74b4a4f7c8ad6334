import {
  EntityTypes,
  ExpoCalendar,
  getCalendars,
  getDefaultCalendarSync,
  requestCalendarPermissions,
} from 'expo-calendar';
import { Platform } from 'react-native';

export type DeviceCalendar = { id: string; allowsModifications: boolean; isPrimary?: boolean };

export type CalendarEvent = {
  title: string;
  startDate: Date;
  endDate: Date;
  location?: string;
  notes?: string;
  /** Minutes from the start; negative for before it. */
  alarms: { relativeOffset: number }[];
};

export async function requestCalendarAccess(): Promise<boolean> {
  return (await requestCalendarPermissions()).granted;
}

/** Only Android marks a primary calendar. An iPhone names the one that new events go to, and throws without one. */
function defaultOnIphone(): string | null {
  try {
    return Platform.OS === 'ios' ? getDefaultCalendarSync().id : null;
  } catch {
    return null;
  }
}

export async function listEventCalendars(): Promise<DeviceCalendar[]> {
  const calendars = await getCalendars(EntityTypes.EVENT);
  const chosen = defaultOnIphone();
  return (
    calendars
      // Android also lists those that the user has hidden, where an event neither shows nor rings.
      .filter(({ isVisible }) => isVisible !== false)
      .map(({ id, allowsModifications, isPrimary }) => ({
        id,
        allowsModifications,
        isPrimary: isPrimary || id === chosen,
      }))
  );
}

export async function createCalendarEvent(calendarId: string, event: CalendarEvent): Promise<void> {
  const calendar = await ExpoCalendar.get(calendarId);
  await calendar.createEvent(event);
}
