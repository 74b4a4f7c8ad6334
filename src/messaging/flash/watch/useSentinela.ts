import { useEffect, useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import type { Outcome } from '@/core/backend/outcome';
import type { Again } from '@/core/failures';
import { horaCerta } from '@/core/horaCerta';
import { createStore, useStore } from '@/core/store';
import { onForeground } from '@/platform/appState';
import { estadoDaSentinela } from '@/rules/flash/timing';
import { useAsync } from '@/ui/data/useAsync';
import { useBusy } from '@/ui/data/useBusy';
import { guardarSentinela, type LinhaDaSentinela, lerSentinela } from './api';

const FOLGA_MS = 250;
const NUNCA_LIGADA: LinhaDaSentinela = { ligada: false, desde: null, falta: null };

const ultimoAnuncio = createStore<{ userId: string; linha: LinhaDaSentinela } | null>(null);

function anunciar(userId: string, linha: LinhaDaSentinela) {
  ultimoAnuncio.set({ userId, linha });
}

async function lerEAnunciar(userId: string, again: Again) {
  const antes = ultimoAnuncio.get();
  const linha = await lerSentinela(userId, again);
  // A press made while the row was on its way is newer than the row.
  if (ultimoAnuncio.get() === antes) anunciar(userId, linha);
}

async function mudar(userId: string, anterior: LinhaDaSentinela, ligada: boolean) {
  const linha = { ...anterior, ligada, desde: ligada ? new Date(horaCerta()).toISOString() : anterior.desde };
  anunciar(userId, linha);
  const desfecho = await guardarSentinela(userId, linha);
  // Also after a success: a screen that opened meanwhile may have read the row as it was before.
  anunciar(userId, desfecho === 'done' ? linha : anterior);
  return desfecho;
}

/** The signed-in therapist's watch for flash requests, the same on every screen. It lapses by itself. */
export function useSentinela() {
  const userId = useAuth().user?.id;
  const anuncio = useStore(ultimoAnuncio);
  const [agora, setAgora] = useState(horaCerta);
  const [aGuardar, guardar] = useBusy();

  const linha = anuncio && anuncio.userId === userId ? anuncio.linha : null;
  const sentinela = estadoDaSentinela(linha?.ligada, linha?.desde, agora);
  const ateMs = sentinela.estado === 'ligada' ? sentinela.ateMs : null;

  const { revalidate: reler } = useAsync(
    async (again) => {
      if (!userId) return;
      await lerEAnunciar(userId, again);
      setAgora(horaCerta());
    },
    [userId],
  );

  /** A change that is not done is not shown either. */
  async function alternar(): Promise<Outcome> {
    if (!userId) return 'done';
    setAgora(horaCerta());
    return (await guardar(() => mudar(userId, linha ?? NUNCA_LIGADA, ateMs === null))) ?? 'done';
  }

  useEffect(() => {
    if (ateMs === null) return;
    const timer = setTimeout(() => setAgora(horaCerta()), Math.max(0, ateMs - horaCerta()) + FOLGA_MS);
    return () => clearTimeout(timer);
  }, [ateMs]);

  useEffect(() => onForeground(() => setAgora(horaCerta())), []);

  return { carregada: linha !== null, sentinela, falta: linha?.falta, aGuardar, alternar, reler };
}
