import { useEffect, useEffectEvent, useState } from 'react';
import { openSettings } from '@/platform/linking';
import { getLocationPermission, lastKnownPosition, requestLocationPermission } from '@/platform/location';
import type { Permission } from '@/platform/permission';
import { useAoReaparecer } from '@/ui/activity/useAoReaparecer';
import { criarVigia, situada } from '../criarVigia';
import type { Ponto } from './distancia';

const ULTIMA_CONHECIDA_MAX_MS = 120_000;
const VIGIA = { accuracy: 'balanced', timeInterval: 10_000, distanceInterval: 20 } as const;

export type EstadoDaPermissao = 'aVer' | 'concedida' | 'porPedir' | 'bloqueada';

function estadoDaPermissao(resposta: Promise<Permission>): Promise<EstadoDaPermissao> {
  return resposta.then(
    ({ granted, canAskAgain }) => {
      if (granted) return 'concedida';
      return canAskAgain ? 'porPedir' : 'bloqueada';
    },
    () => 'porPedir',
  );
}

/**
 * Reports the phone's position while it is `querida`, and asks for nothing until `usarLocalizacao`.
 * A position that is not `fresca` is the last one the system knew.
 */
export function useMinhaPosicao(querida: boolean, aoSaber: (ponto: Ponto, fresca: boolean) => void) {
  const [permissao, setPermissao] = useState<EstadoDaPermissao>('aVer');
  const [falhou, setFalhou] = useState(false);
  const [toques, setToques] = useState(0);
  const reportar = useEffectEvent(aoSaber);

  useEffect(() => {
    if (!querida) return;
    let atual = true;
    void estadoDaPermissao(getLocationPermission()).then((estado) => atual && setPermissao(estado));
    return () => {
      atual = false;
    };
  }, [querida]);

  // It may have been given in the phone's settings, and an iPhone refuses while location is switched off.
  useAoReaparecer(() => {
    if (querida) void estadoDaPermissao(getLocationPermission()).then(setPermissao);
  });

  // Each press of the button starts the watch again, now allowed to offer to switch location on.
  useEffect(() => {
    if (!querida || permissao !== 'concedida') return;
    let atual = true;
    const aoFalhar = () => {
      if (atual) setFalhou(true);
    };
    const aoMover = (ponto: Ponto) => {
      if (!atual) return;
      setFalhou(false);
      reportar(ponto, true);
    };

    lastKnownPosition(ULTIMA_CONHECIDA_MAX_MS).then(
      (ponto) => atual && ponto && situada(ponto) && reportar(ponto, false),
      () => {},
    );
    const vigia = criarVigia(VIGIA, aoMover, aoFalhar);
    vigia.iniciarEnvio(toques > 0).then(() => {
      if (atual) void vigia.conferir();
    }, aoFalhar);
    return () => {
      atual = false;
      vigia.stopWatching();
    };
  }, [querida, permissao, toques]);

  async function usarLocalizacao() {
    setToques(toques + 1);
    if (permissao === 'bloqueada') return openSettings();
    setFalhou(false);
    if (permissao !== 'concedida') setPermissao(await estadoDaPermissao(requestLocationPermission()));
  }

  return { permissao, falhou, usarLocalizacao };
}
