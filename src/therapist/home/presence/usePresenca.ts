import { useEffect } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { onForeground } from '@/platform/appState';
import { verificarPresenca } from './verificarPresenca';

/** For a signed-in therapist, tries the presence ping now and at each return to the foreground. */
export function usePresenca(): void {
  const { session, role } = useAuth();
  const elegivel = session !== null && role === 'massagista';

  useEffect(() => {
    if (!elegivel) return;
    void verificarPresenca();
    return onForeground(verificarPresenca);
  }, [elegivel]);
}
