import { useEffect, useEffectEvent, useRef } from 'react';
import { useAuth } from './AuthProvider';

/** Runs when an account leaves the device, by signing out or by losing its session. */
export function useAoSair(esquecer: () => void): void {
  const userId = useAuth().session?.user.id;
  const anterior = useRef(userId);
  const aoSair = useEffectEvent(esquecer);

  useEffect(() => {
    if (anterior.current && anterior.current !== userId) aoSair();
    anterior.current = userId;
  }, [userId]);
}
