import type { User } from '@supabase/supabase-js';
import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { DEMO } from '@/core/settings';
import { useStore } from '@/core/store';
import { type AuthState, createAuthStore } from './authStore';
import { MOCK_USER } from './mockSession';
import { sendEmailOtp, signInWithApple, signInWithGoogle, verifyEmailOtp } from './signIn';

const operations = { signInWithGoogle, signInWithApple, sendEmailOtp, verifyEmailOtp };

export type Auth = AuthState &
  typeof operations & {
    user: User | null;
    /** Reads the role and the house-account flag again, and resolves to the role as it then stands. */
    refreshRole: () => Promise<AuthState['role']>;
    /** Asks the server about the user, whose address may have changed, and resolves to them as they then stand. */
    refreshUser: () => Promise<User | undefined>;
    /** Takes effect at once, with or without a network. */
    signOut: () => Promise<void>;
  };

export const AuthContext = createContext<Auth | null>(null);

export function AuthProvider({ children }: { children: ReactNode }) {
  const [{ store, start, actions }] = useState(createAuthStore);
  const state = useStore(store);
  useEffect(start, [start]);

  const user = state.session?.user ?? (DEMO ? MOCK_USER : null);
  return <AuthContext value={{ ...state, ...operations, ...actions, user }}>{children}</AuthContext>;
}

export function useAuth(): Auth {
  const auth = use(AuthContext);
  if (!auth) throw new Error('useAuth fora do AuthProvider');
  return auth;
}
