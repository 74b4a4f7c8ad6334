import { useRouter } from 'expo-router';
import { useAuth } from '@/core/auth/AuthProvider';
import { destinoDeEntrar } from './destinoDeEntrar';

/** Opens the sign-in screen, or the user's own area. */
export function useEntrar(): () => void {
  const router = useRouter();
  const auth = useAuth();
  return () => router.push(destinoDeEntrar(auth));
}
