import type * as Phone from './calendar';

// A browser has nothing to ask permission for, and no calendar to write to.

export const requestCalendarAccess: typeof Phone.requestCalendarAccess = async () => true;

export const listEventCalendars: typeof Phone.listEventCalendars = async () => [];

export const createCalendarEvent: typeof Phone.createCalendarEvent = () =>
  Promise.reject(new Error('A browser has no calendar.'));
