import { useEffect, useState } from 'react';
import { DEMO } from '@/core/settings';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { lerTrajeto, type MarcacaoSeguida } from './api';
import { comNovidade, estadoDoSeguimento, SEM_TRAJETO } from './seguimento';
import { useMinhaPosicao } from './useMinhaPosicao';

const POLL_MS = 15_000;

export type Seguimento = NonNullable<ReturnType<typeof useSeguimento>>;

/** Follows the therapist of a booking. Null, and idle, while nobody is on the way. */
export function useSeguimento(aCaminho: MarcacaoSeguida | null, agora: number, demo: string | undefined) {
  const ativo = useEcraAtivo();
  const [trajeto, setTrajeto] = useState(SEM_TRAJETO);
  const bookingId = aCaminho?.id;

  useEffect(() => {
    if (!ativo || !bookingId) return;
    let atual = true;
    const poll = async () => {
      const novidade = await lerTrajeto(bookingId, demo);
      if (atual) setTrajeto((anterior) => comNovidade(anterior, novidade));
    };
    void poll();
    const timer = setInterval(poll, POLL_MS);
    return () => {
      atual = false;
      clearInterval(timer);
    };
  }, [ativo, bookingId, demo]);

  const fase = aCaminho && estadoDoSeguimento(trajeto, aCaminho.massagista_id, agora);
  const emViagem = fase !== null && fase.estado !== 'chegou' && fase.estado !== 'terminou';
  const localizacao = useMinhaPosicao(ativo && emViagem && !DEMO, (minha, fresca) =>
    setTrajeto((anterior) => (fresca || !anterior.minha ? comNovidade(anterior, { minha }) : anterior)),
  );

  return fase && { fase, trajeto, ...localizacao };
}
