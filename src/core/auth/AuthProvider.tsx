import type { User } from '@supabase/supabase-js';
import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { DEMO } from '@/core/settings';
import { useStore } from '@/core/store';
import { type AuthState, createAuthStore } from './authStore';
import { MOCK_USER } from './mockSession';
import { sendEmailOtp, signInWithApple, signInWithGoogle, signOut, verifyEmailOtp } from './signIn';

const operations = { signInWithGoogle, signInWithApple, sendEmailOtp, verifyEmailOtp, signOut };

export type Auth = AuthState &
  typeof operations & {
    user: User | null;
    /** Reads the role and the house-account flag again, and resolves to the role as it then stands. */
    refreshRole: () => Promise<AuthState['role']>;
  };

export const AuthContext = createContext<Auth | null>(null);

export function AuthProvider({ children }: { children: ReactNode }) {
  const [{ store, start, refreshRole }] = useState(createAuthStore);
  const state = useStore(store);
  useEffect(start, [start]);

  const user = state.session?.user ?? (DEMO ? MOCK_USER : null);
  return <AuthContext value={{ ...state, ...operations, user, refreshRole }}>{children}</AuthContext>;
}

export function useAuth(): Auth {
  const auth = use(AuthContext);
  if (!auth) throw new Error('useAuth fora do AuthProvider');
  return auth;
}
