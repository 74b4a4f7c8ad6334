import { useEffect, useState } from 'react';
import { depoisDe } from '@/ui/activity/depoisDe';
import { useAsync } from '@/ui/data/useAsync';
import { lerUtilizadores } from './api';
import { aFiltrar, type Filtro } from './lista';

const PAUSA_MS = 350;

/** The accounts to filter. When the list was cut, the server is asked for what matches, after a short pause. */
export function useContas(filtro: Filtro) {
  const todas = useAsync(() => lerUtilizadores());
  const pergunta = todas.data?.truncado && aFiltrar(filtro) ? consultaDe(filtro) : null;
  const [feita, setFeita] = useState(pergunta);
  useEffect(() => depoisDe(PAUSA_MS, () => setFeita(pergunta)), [pergunta]);
  const busca = useAsync(async () => feita && { feita, reply: await lerUtilizadores(feita) }, [feita]);
  const resposta = busca.data && busca.data.feita === pergunta ? busca.data.reply : null;

  return {
    todas: todas.data,
    reply: resposta ?? todas.data,
    /** Without its data, it is not yet known whether nobody matches. */
    leitura: pergunta && !resposta ? { ...busca, data: null, loading: !busca.error } : todas,
    revalidate: () => Promise.all([todas.revalidate(), busca.revalidate()]),
    refresh: () => Promise.all([todas.refresh(), busca.revalidate()]),
    refreshing: todas.refreshing,
  };
}

const consultaDe = ({ porta, procura }: Filtro) =>
  `?procura=${encodeURIComponent(procura.trim())}${porta ? `&porta=${porta}` : ''}`;
