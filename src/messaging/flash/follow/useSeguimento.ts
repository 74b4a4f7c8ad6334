import { useState } from 'react';
import { DEMO } from '@/core/settings';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { usePolling } from '@/ui/activity/usePolling';
import { lerTrajeto, type MarcacaoSeguida } from './api';
import { comNovidade, estadoDoSeguimento, SEM_TRAJETO } from './seguimento';
import { useMinhaPosicao } from './useMinhaPosicao';

const POLL_MS = 15_000;

export type Seguimento = NonNullable<ReturnType<typeof useSeguimento>>;

/** Follows the therapist of a booking. Null, and idle, while nobody is on the way. */
export function useSeguimento(aCaminho: MarcacaoSeguida | null, agora: number, demo: string | undefined) {
  const ativo = useEcraAtivo();
  const [trajeto, setTrajeto] = useState(SEM_TRAJETO);

  async function reler() {
    if (!aCaminho) return;
    const novidade = await lerTrajeto(aCaminho.id, demo);
    setTrajeto((anterior) => comNovidade(anterior, novidade));
  }
  usePolling(reler, POLL_MS, { enabled: aCaminho !== null, immediate: true });

  const fase = aCaminho && estadoDoSeguimento(trajeto, aCaminho.massagista_id, agora);
  const emViagem = fase !== null && fase.estado !== 'chegou' && fase.estado !== 'terminou';
  const localizacao = useMinhaPosicao(ativo && emViagem && !DEMO, (minha, fresca) =>
    setTrajeto((anterior) => (fresca || !anterior.minha ? comNovidade(anterior, { minha }) : anterior)),
  );

  return fase && { fase, trajeto, ...localizacao };
}
