import { useEffect, useState } from 'react';
import { storage } from '@/platform/storage';
import { REGIAO_INICIAL, type Regiao, regiaoGuardada } from './regiao';

const CHAVE_DO_MODO = 'quorela_globo_modo';
const CHAVE_DO_PAIS = 'quorela_globo_pais';

/** World or country, as the client last left it. `guardada` is null until the device has answered. */
export function useRegiao() {
  const [guardada, setGuardada] = useState<Regiao | null>(null);
  const [escolhida, setEscolhida] = useState<Regiao | null>(null);

  useEffect(() => {
    void Promise.all([storage.getItem(CHAVE_DO_MODO), storage.getItem(CHAVE_DO_PAIS)]).then(([modo, pais]) =>
      setGuardada(regiaoGuardada(modo, pais)),
    );
  }, []);

  function definirRegiao(regiao: Regiao) {
    setEscolhida(regiao);
    void storage.setItem(CHAVE_DO_MODO, regiao.modo);
    void storage.setItem(CHAVE_DO_PAIS, regiao.pais);
  }

  return { regiao: escolhida ?? guardada ?? REGIAO_INICIAL, guardada, definirRegiao };
}
