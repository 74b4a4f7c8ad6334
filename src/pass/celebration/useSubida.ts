import { useEffect, useState } from 'react';
import { PREVIEW_SUBIDA, SAMPLES } from '@/core/settings';
import { storage, strictStorage } from '@/platform/storage';
import type { PapelDoPasse } from '../replies';

/** The level last seen when `nivel` is above it, else null. Rejects when the storage cannot be read. */
async function lerSubida(chave: string, nivel: number): Promise<number | null> {
  if (SAMPLES && PREVIEW_SUBIDA !== null && PREVIEW_SUBIDA < nivel) return PREVIEW_SUBIDA;
  const guardado = await strictStorage.getItem(chave);
  const visto = guardado?.trim() ? Number(guardado) : Number.NaN;
  return Number.isFinite(visto) && visto < nivel ? visto : null;
}

/**
 * Decides when to celebrate: `de` is the level last seen on this device while the current one is above it,
 * and `visto` records the current one. The web preview needs no `userId`.
 */
export function useSubida(papel: PapelDoPasse, userId: string | null | undefined, nivel: number | null) {
  const quem = userId ?? (SAMPLES ? 'preview' : null);
  const chave = quem ? `quorela.passe.nivelVisto.${papel}.${quem}` : null;
  const [subida, setSubida] = useState<{ chave: string; de: number } | null>(null);

  useEffect(() => {
    if (chave === null || nivel === null) return;
    let atual = true;
    lerSubida(chave, nivel).then(
      (de) => {
        if (!atual) return;
        setSubida(de === null ? null : { chave, de });
        if (de === null) void storage.setItem(chave, String(nivel));
      },
      // Without the mark there is no telling whether this is news, so it is left as it is.
      () => {},
    );
    return () => {
      atual = false;
    };
  }, [chave, nivel]);

  function visto() {
    setSubida(null);
    if (chave !== null && nivel !== null) void storage.setItem(chave, String(nivel));
  }

  return { de: subida?.chave === chave ? subida.de : null, visto };
}
