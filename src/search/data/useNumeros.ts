import { useEffect, useState } from 'react';
import { tentar } from '@/globe/diagnostico';
import type { EstatisticasDoPainel } from '@/globe/zones/estatisticas';
import { type ResumoDoGlobo, resumoDoGlobo } from '@/globe/zones/resumoDoGlobo';
import { depoisDe } from '@/ui/activity/depoisDe';
import { contarPainel } from './filtrar';
import type { Mapa } from './useMapa';

const ESPERA_DO_RESUMO_MS = 60;
/** From when the summary shows, so that the cards never hold up the count. */
const ESPERA_DO_PAINEL_MS = 20;

/** The panel's figures, and what they were counted for. */
interface Painel {
  est: EstatisticasDoPainel;
  mapa: Mapa;
  pais: string | null;
}

/** The figures that scan every place. They wait a moment, so that a burst of filter changes counts once. */
export function useNumeros(mapa: Mapa | null, pais: string | null) {
  const [resumo, setResumo] = useState<ResumoDoGlobo | null>(null);
  const [resumido, setResumido] = useState<Mapa | null>(null);
  const [painel, setPainel] = useState<Painel | null>(null);

  useEffect(() => {
    if (!mapa) return;
    return depoisDe(ESPERA_DO_RESUMO_MS, () => {
      tentar('painel por contar', () => setResumo(resumoDoGlobo(mapa.terras)));
      setResumido(mapa);
    });
  }, [mapa]);

  useEffect(() => {
    if (!mapa || mapa !== resumido) return;
    return depoisDe(ESPERA_DO_PAINEL_MS, () =>
      tentar('cartões por contar', () =>
        setPainel({ est: contarPainel(mapa, mapa.terras, mapa.filtros, pais), mapa, pais }),
      ),
    );
  }, [mapa, resumido, pais]);

  return {
    resumo,
    est: painel?.est ?? null,
    /** False while `est` still counts an earlier map, whose place indices it holds, or another country. */
    emDia: painel?.mapa === mapa && painel?.pais === pais,
  };
}
