import { useEffect } from 'react';
import { lerLembretes } from '@/client/reminders/api';
import { useAuth } from '@/core/auth/AuthProvider';
import { definirComissaoAtual } from '@/marketplace/money/dinheiroDoPerfil';
import { lerChegadas, lerPasse } from '@/pass/api';
import { useAsync } from '@/ui/data/useAsync';

/** The pass and its two side reads, whose failure only takes their card away. */
export function useCaminho() {
  const userId = useAuth().user?.id;
  const passe = useAsync(lerPasse);
  const chegadas = useAsync(lerChegadas);
  const lembretes = useAsync(lerLembretes);
  const bps = passe.data?.comissaoBps;

  useEffect(() => {
    if (userId) definirComissaoAtual(userId, bps);
  }, [userId, bps]);

  const comOsLados = (lerOPasse: () => Promise<unknown>) => () =>
    Promise.all([lerOPasse(), chegadas.revalidate(), lembretes.revalidate()]);

  return {
    passe,
    chegadas: chegadas.data,
    lembretes: lembretes.data?.massagista,
    refrescar: comOsLados(passe.refresh),
    reler: comOsLados(passe.revalidate),
  };
}

export type LeiturasDoCaminho = ReturnType<typeof useCaminho>;
