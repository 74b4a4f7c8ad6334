import { useEffect, useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import type { ComandosDoGlobo } from '@/globe/engine/comandos';
import { type LonLat, NEON_MS } from '@/globe/globo';
import { storage } from '@/platform/storage';
import { depoisDe } from '@/ui/activity/depoisDe';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { useAsync } from '@/ui/data/useAsync';
import { lerEstreias } from '../api';
import { criarFila, type Faixa, type FilaDeEstreias, proximaFaixa } from './estreias';

const CHAVE_DAS_VISTAS = 'quorela_estreias_vistas';
const MAX_FAIXAS = 3;
/** The globe is still building its scene until then. */
const PRIMEIRA_FAIXA_MS = 3200;
const PAUSA_MS = 900;
const ESPREITAR_MS = 400;

/** Announces new therapists, a zone at a time, while `haLugar` and the globe stands still. */
export function useEstreias(globo: Pick<ComandosDoGlobo, 'parado'> | null, haLugar: boolean) {
  const userId = useAuth().user?.id;
  const ativo = useEcraAtivo();
  const [montadoEm] = useState(Date.now);
  const [fila, setFila] = useState<FilaDeEstreias | null>(null);
  const [faixa, setFaixa] = useState<Faixa | null>(null);
  const [neon, setNeon] = useState<(LonLat & { vez: number }) | null>(null);
  const [mostradas, setMostradas] = useState(0);

  useAsync(async () => {
    const linhas = await lerEstreias();
    setFila(criarFila(linhas, await storage.getJson(CHAVE_DAS_VISTAS), userId));
  }, [userId]);

  const podeMostrar = ativo && haLugar && !faixa && mostradas < MAX_FAIXAS;
  useEffect(() => {
    if (!podeMostrar || !globo || !fila?.porMostrar.length) return;

    const mostrarQuandoParar = () => {
      const proxima = globo.parado() && proximaFaixa(fila);
      if (!proxima) {
        cancelar = depoisDe(ESPREITAR_MS, mostrarQuandoParar);
        return;
      }
      setFila(proxima.fila);
      setFaixa(proxima.faixa);
      setNeon({ lon: proxima.faixa.lon, lat: proxima.faixa.lat, vez: Date.now() });
      setMostradas((quantas) => quantas + 1);
      void storage.setJson(CHAVE_DAS_VISTAS, proxima.fila.vistas);
    };
    let cancelar = depoisDe(
      Math.max(PAUSA_MS, montadoEm + PRIMEIRA_FAIXA_MS - Date.now()),
      mostrarQuandoParar,
    );
    return () => cancelar();
  }, [podeMostrar, globo, fila, montadoEm]);

  useEffect(() => {
    if (faixa) return depoisDe(NEON_MS, () => setFaixa(null));
  }, [faixa]);

  return { faixa, neon, tirarFaixa: () => setFaixa(null) };
}
