import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { storage } from '@/platform/storage';
import { CANAL_GLOBAL, CANAL_PROFISSIONAL, type PulsoSala, salaValida } from '@/rules/community/salas';
import { eMassagistaVerificado } from '../api';
import { useDireito } from '../kit/useDireito';

const CHAVE_DA_SALA = 'quorela_sala_do_chat';

/** Whether the user may enter the professional room; null while that is not known. */
function usePodeProfissional(): boolean | null {
  const { user, contaDaCasa } = useAuth();
  const verificado = useDireito(eMassagistaVerificado);
  if (verificado !== false || !user) return verificado;
  return contaDaCasa ?? null;
}

/** The room on show: the one in the address, else the last one shown. Null until that is settled. */
export function useSala() {
  const navigation = useNavigation<{ setParams(params: { sala: undefined }): void }>();
  const parametro = useLocalSearchParams().sala;
  const pedida = salaValida(parametro) ? parametro : null;
  const [sala, setSala] = useState<PulsoSala | null>(pedida);
  const [ultimaPedida, setUltimaPedida] = useState(pedida);
  const podeProfissional = usePodeProfissional();

  if (pedida !== ultimaPedida) {
    setUltimaPedida(pedida);
    if (pedida) setSala(pedida);
  }
  if (sala === CANAL_PROFISSIONAL && podeProfissional === false) setSala(CANAL_GLOBAL);

  useEffect(() => {
    // Used up, so that it cannot undo a later choice when the tab mounts again.
    if (pedida) navigation.setParams({ sala: undefined });
  }, [pedida, navigation]);

  useEffect(() => {
    if (sala) {
      void storage.setItem(CHAVE_DA_SALA, sala);
      return;
    }
    void storage
      .getItem(CHAVE_DA_SALA)
      .then((guardada) => setSala((atual) => atual ?? (salaValida(guardada) ? guardada : CANAL_GLOBAL)));
  }, [sala]);

  return { sala, setSala, podeProfissional: podeProfissional === true };
}
