import { useEffect, useState } from 'react';
import { useEcraAtivo } from './useEcraAtivo';

const FRESH_SECONDS = 12;

/** True during the first `seconds` after `active` became true. */
export function useAssenta(active: boolean, seconds = FRESH_SECONDS): boolean {
  const [settled, setSettled] = useState(false);

  useEffect(() => {
    if (!active) return;
    const timer = setTimeout(() => setSettled(true), seconds * 1000);
    return () => {
      clearTimeout(timer);
      setSettled(false);
    };
  }, [active, seconds]);

  return active && !settled;
}

/** True during the first `seconds` after the screen became active. Decorative motion runs only then. */
export function useAmbiente(seconds = FRESH_SECONDS): boolean {
  return useAssenta(useEcraAtivo(), seconds);
}
