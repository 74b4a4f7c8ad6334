import { chaveDaCopia, useAsyncComCache } from '@/booking/offline/useAsyncComCache';
import { useAuth } from '@/core/auth/AuthProvider';
import { patamaresDosClientes } from '@/pass/api';
import { useAsync } from '@/ui/data/useAsync';
import { lerExtras, lerMarcacoesDoMassagista, lerNotas } from './api';
import type { ExtrasDaMarcacao, MarcacaoDoMassagista } from './marcacoes';

/** The therapist's bookings, and the side loads that enrich their cards and may fail unnoticed. */
export function useMarcacoes() {
  const userId = useAuth().user?.id;
  const principal = useAsyncComCache(chaveDaCopia('massagista', userId), (again) =>
    lerMarcacoesDoMassagista(userId, again),
  );
  const notas = useAsync(() => lerNotas(userId), [userId]);
  const pagas = useAsync((again) => lerExtras(userId, again), [userId]);

  const { rows = [], ledger = [] } = principal.data ?? {};
  const quemPede = [...new Set(rows.filter((m) => m.status === 'pending').map((m) => m.cliente_id))].sort();
  const patamares = useAsync((again) => patamaresDosClientes(quemPede, again), [quemPede.join(',')]);

  const leituras = [principal, notas, pagas];

  const extrasDe = (m: MarcacaoDoMassagista): ExtrasDaMarcacao => ({
    nota: notas.data?.get(m.id),
    morada: pagas.data?.moradas.get(m.id),
    relampago: pagas.data?.relampagos.has(m.id),
    patamar: patamares.data?.[m.cliente_id],
  });

  return {
    ...principal,
    rows,
    ledger,
    extrasDe,
    async refresh() {
      await Promise.all(leituras.map((leitura) => leitura.refresh()));
    },
    refreshing: leituras.some((leitura) => leitura.refreshing),
  };
}

export type Marcacoes = ReturnType<typeof useMarcacoes>;
