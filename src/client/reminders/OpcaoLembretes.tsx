import { useRef, useState } from 'react';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SwitchRow } from '@/ui/form/Switch';
import { guardarLembretesDoCliente } from './api';

/** Shows a change at once, and falls back on what the server last confirmed. */
export function OpcaoLembretes({ inicial }: { inicial: boolean }) {
  const t = useTranslations('lembretesCliente');
  const [servidor, setServidor] = useState({ inicial, confirmado: inicial });
  const [pedido, setPedido] = useState<{ ligado: boolean } | null>(null);
  const fila = useRef(Promise.resolve());
  if (servidor.inicial !== inicial) setServidor({ inicial, confirmado: inicial });

  function mudar(ligado: boolean) {
    const este = { ligado };
    setPedido(este);
    // One at a time, or the server could end on an earlier tap.
    fila.current = fila.current.then(async () => {
      const guardado = await guardarLembretesDoCliente(ligado).catch(() => false);
      if (guardado) setServidor((atual) => ({ ...atual, confirmado: ligado }));
      setPedido((ultimo) => (ultimo === este ? null : ultimo));
    });
  }

  return (
    <SwitchRow
      label={t('opcao')}
      hint={t('opcaoDesc')}
      value={pedido?.ligado ?? servidor.confirmado}
      onValueChange={mudar}
    />
  );
}
