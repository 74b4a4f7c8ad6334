import { EntityTypes, ExpoCalendar, getCalendars, requestCalendarPermissions } from 'expo-calendar';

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

export function listEventCalendars(): Promise<DeviceCalendar[]> {
  return getCalendars(EntityTypes.EVENT);
}

export async function createCalendarEvent(calendarId: string, event: CalendarEvent): Promise<void> {
  const calendar = await ExpoCalendar.get(calendarId);
  await calendar.createEvent(event);
}
