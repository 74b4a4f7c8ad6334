import type { AuthSession } from '@supabase/supabase-js';
import { supabase } from '@/core/backend/supabase';
import { logFault, recover } from '@/core/failures';
import { registerPushToken } from '@/core/notifications/push';
import { DEMO, PREVIEW_PAPEL, PREVIEW_SEM_SESSAO } from '@/core/settings';
import { createStore } from '@/core/store';
import { onForeground } from '@/platform/appState';
import { MOCK_SESSION } from './mockSession';

export type UserRole = 'cliente' | 'massagista';

export type AuthState = {
  session: AuthSession | null;
  /** Null when none has been chosen. Undefined while it loads, and when nobody is signed in. */
  role: UserRole | null | undefined;
  /** Undefined whenever the role is. */
  contaDaCasa: boolean | undefined;
  /** True until the stored session has been read, which is before the role is known. */
  loading: boolean;
};

const SERVER_CHECK_INTERVAL_MS = 60_000;
const REREAD_AFTER_MS = 5000;
const UNKNOWN_ACCOUNT = { role: undefined, contaDaCasa: undefined };
const STARTING: AuthState = { session: null, ...UNKNOWN_ACCOUNT, loading: true };

const DEMO_STATE: AuthState = {
  session: PREVIEW_SEM_SESSAO ? null : MOCK_SESSION,
  role: PREVIEW_SEM_SESSAO ? null : PREVIEW_PAPEL,
  contaDaCasa: false,
  loading: false,
};

export function sessaoFoiRecusada(error: unknown): boolean {
  if (typeof error !== 'object' || error === null || !('status' in error)) return false;
  return error.status === 401 || error.status === 403;
}

/** Null when the read fails. */
async function readAccount(userId: string) {
  const { data } = await supabase
    .from('profiles')
    .select('role, conta_da_casa')
    .eq('id', userId)
    .retry(false)
    .single();
  return data && { role: data.role, contaDaCasa: data.conta_da_casa === true };
}

function syncPushToken() {
  registerPushToken(false).catch(recover('push'));
}

/** Who is signed in, kept in step with the backend client between `start` and the function that it returns. */
export function createAuthStore() {
  const store = createStore(DEMO ? DEMO_STATE : STARTING);
  const update = (change: Partial<AuthState>) => store.set({ ...store.get(), ...change });
  let latestLoad: Promise<unknown> | undefined;
  let reread: ReturnType<typeof setTimeout> | undefined;

  async function loadRole(userId: string): Promise<void> {
    clearTimeout(reread);
    const load = readAccount(userId).then((account) => {
      const { session, role } = store.get();
      if (load !== latestLoad || session?.user.id !== userId) return;
      // A failed read says nothing new: what is already known of this user stands.
      if (account) return update(account);
      if (role) return;
      if (role === undefined) update({ role: null, contaDaCasa: false });
      // Or an app that started offline would stay without its role, and so without its bottom bar.
      reread = setTimeout(() => loadRole(userId), REREAD_AFTER_MS);
    });
    latestLoad = load;
    await load;
    // An overtaken load has applied nothing, so its caller waits for the one that will.
    for (let awaited: typeof latestLoad = load; awaited !== latestLoad; ) {
      awaited = latestLoad;
      await awaited;
    }
  }

  function setSession(session: AuthSession | null) {
    const sameUser = session !== null && session.user.id === store.get().session?.user.id;
    update({ session, loading: false, ...(sameUser ? {} : UNKNOWN_ACCOUNT) });
    if (session) void loadRole(session.user.id);
    else clearTimeout(reread);
  }

  async function validarSessaoNoServidor() {
    try {
      const checked = store.get().session?.user.id;
      const { error } = await supabase.auth.getUser();
      if (!sessaoFoiRecusada(error) || store.get().session?.user.id !== checked) return;
      await supabase.auth.signOut({ scope: 'local' });
      setSession(null);
    } catch (error) {
      // Only a refusal ends a session.
      logFault('sessao', error);
    }
  }

  function start(): (() => void) | undefined {
    if (DEMO) return;

    // The client's first event carries the stored session, or none when it cannot be read.
    // Nothing is awaited in here, as the client waits for this callback in the middle of its own work.
    const { subscription } = supabase.auth.onAuthStateChange((event, session) => {
      setSession(session);
      if (event === 'INITIAL_SESSION' || event === 'SIGNED_IN' || event === 'SIGNED_OUT') syncPushToken();
      if (event === 'INITIAL_SESSION' && session) void validarSessaoNoServidor();
    }).data;

    let lastCheckAt = Number.NEGATIVE_INFINITY;
    const stopChecking = onForeground(() => {
      if (Date.now() - lastCheckAt < SERVER_CHECK_INTERVAL_MS) return;
      lastCheckAt = Date.now();
      void validarSessaoNoServidor();
    });

    return () => {
      subscription.unsubscribe();
      stopChecking();
      clearTimeout(reread);
    };
  }

  async function refreshRole(): Promise<AuthState['role']> {
    const { session } = store.get();
    if (session && !DEMO) await loadRole(session.user.id);
    return store.get().role;
  }

  return { store, start, refreshRole };
}
