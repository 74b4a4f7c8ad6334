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

/** The figures that scan every place. They wait a moment, so that a burst of filter changes counts once. */
export function useNumeros(mapa: Mapa | null, pais: string | null) {
  const [resumo, setResumo] = useState<ResumoDoGlobo | null>(null);
  const [resumido, setResumido] = useState<Mapa | null>(null);
  const [painel, setPainel] = useState<{ est: EstatisticasDoPainel; mapa: Mapa } | null>(null);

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
        setPainel({ est: contarPainel(mapa, mapa.terras, mapa.filtros, pais), mapa }),
      ),
    );
  }, [mapa, resumido, pais]);

  return {
    resumo,
    est: painel?.est ?? null,
    /** False while `est` still holds the place indices of an earlier map. */
    emDia: painel?.mapa === mapa,
  };
}
