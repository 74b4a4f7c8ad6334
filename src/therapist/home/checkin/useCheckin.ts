import { useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { textOfFailure } from '@/core/backend/outcome';
import type { MessageKey } from '@/core/i18n/keys';
import { useComissaoAtual } from '@/marketplace/money/dinheiroDoPerfil';
import { hapticSuccess } from '@/platform/haptics';
import { useNow } from '@/ui/activity/useNow';
import { useAsync } from '@/ui/data/useAsync';
import { useBusy } from '@/ui/data/useBusy';
import { lerCheckin, registarCheckin, usarPremio } from './api';
import { diaDeCheckin, premioEmCentimos, type SessaoDoPremio } from './checkin';

const ONDA_MS = 780;
const RELOGIO_MS = 60_000;

export function useCheckin() {
  // The home page can stay mounted for days, and yesterday's check-in must not pass for today's.
  const hoje = diaDeCheckin(useNow(RELOGIO_MS));
  const carga = useAsync(lerCheckin, [hoje]);
  const taxa = useComissaoAtual() / 10_000;
  const onda = useSharedValue(0);
  const [ocupado, umDeCadaVez] = useBusy();
  const [erro, setErro] = useState<MessageKey | null>(null);
  const [aplicadoCentimos, setAplicadoCentimos] = useState<number | null>(null);

  const premioId = aplicadoCentimos === null ? carga.data?.premioId : null;
  const valorDe = (sessao: SessaoDoPremio) => premioEmCentimos(sessao.precoCentimos, taxa);

  async function marcar() {
    setErro(null);
    const desfecho = await registarCheckin();
    if (desfecho !== 'done') return setErro(textOfFailure(desfecho, 'checkinDiario.erro'));
    hapticSuccess();
    onda.set(0);
    onda.set(withTiming(1, { duration: ONDA_MS }));
    carga.reload();
  }

  async function gastar(sessao: SessaoDoPremio) {
    if (!premioId) return;
    setErro(null);
    const { desfecho, centimos } = await usarPremio(premioId, sessao.id);
    if (desfecho !== 'done') return setErro(textOfFailure(desfecho, 'checkinDiario.erroAplicar'));
    setAplicadoCentimos(centimos > 0 ? centimos : valorDe(sessao));
    carga.reload();
  }

  return {
    /** Null while loading; after a failed reload, the record from before. */
    dados: carga.loading ? null : carga.data,
    premioAEspera: Boolean(premioId),
    aplicadoCentimos,
    erro,
    ocupado,
    onda,
    valorDe,
    marcar: () => umDeCadaVez(marcar),
    gastar: (sessao: SessaoDoPremio) => umDeCadaVez(() => gastar(sessao)),
  };
}

export type Checkin = ReturnType<typeof useCheckin>;
