import type { Inbox } from '../embedded/inbox';
import type { Supabase } from '../embedded/openSupabase';
import type { Realtime } from '../embedded/realtime';
import type { Secrets } from '../embedded/secrets';
import type { Route } from '../kit/route';

export type Services = {
  supabase: Supabase;
  realtime: Realtime;
  inbox: Inbox;
  secrets: Secrets;
  routes: Route[];
  dataDir: string;
  webDir?: string;
};
