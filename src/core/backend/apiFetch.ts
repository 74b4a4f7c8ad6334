import type { AuthSession } from '@supabase/supabase-js';
import { settings } from '@/core/settings';
import { waitOnSession } from './sessionFetch';
import { supabase } from './supabase';
import { timedFetch } from './timedFetch';

function send(path: string, init: RequestInit, session: AuthSession | null): Promise<Response> {
  const headers = new Headers(init.headers);
  headers.set('Content-Type', 'application/json');
  if (session) headers.set('Authorization', `Bearer ${session.access_token}`);
  if (settings.appVersion) headers.set('x-app-version', settings.appVersion);
  return timedFetch(settings.webOrigin + path, { ...init, headers });
}

/** Calls the web API as the signed-in user. A 401 earns one session refresh and one more try. */
export async function apiFetch(path: string, init: RequestInit = {}): Promise<Response> {
  const session = await supabase.freshSession();
  const response = await send(path, init, session);
  if (response.status !== 401 || !session) return response;
  const refreshed = (await waitOnSession(supabase.auth.refreshSession())).data.session;
  // Somebody else may have signed in since the first try.
  return refreshed?.user.id === session.user.id ? send(path, init, refreshed) : response;
}
