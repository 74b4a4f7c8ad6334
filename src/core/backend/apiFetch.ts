import { settings } from '@/core/settings';
import { supabase } from './supabase';
import { timedFetch } from './timedFetch';

async function send(path: string, init: RequestInit): Promise<Response> {
  const { session } = (await supabase.auth.getSession()).data;
  const headers = new Headers(init.headers);
  headers.set('Content-Type', 'application/json');
  if (session) headers.set('Authorization', `Bearer ${session.access_token}`);
  if (settings.appVersion) headers.set('x-app-version', settings.appVersion);
  return timedFetch(settings.webOrigin + path, { ...init, headers });
}

/** Calls the web API as the signed-in user. A 401 earns one session refresh and one more try. */
export async function apiFetch(path: string, init: RequestInit = {}): Promise<Response> {
  const response = await send(path, init);
  if (response.status !== 401) return response;
  const { error } = await supabase.auth.refreshSession();
  return error ? response : send(path, init);
}
