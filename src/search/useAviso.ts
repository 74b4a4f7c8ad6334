import { useEffect, useState } from 'react';
import { depoisDe } from '@/ui/activity/depoisDe';

const AVISO_MS = 3200;

/** Shows a notice in place of the current one; null takes it away. */
export type MostrarAviso = (texto: string | null) => void;

export function useAviso(): [string | null, MostrarAviso] {
  // Boxed, so that the same text shown again restarts the time.
  const [aviso, setAviso] = useState<{ texto: string } | null>(null);

  useEffect(() => {
    if (aviso) return depoisDe(AVISO_MS, () => setAviso(null));
  }, [aviso]);

  return [aviso?.texto ?? null, (texto) => setAviso(texto ? { texto } : null)];
}
