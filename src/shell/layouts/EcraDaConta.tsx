import { Fragment, type ReactNode, useState } from 'react';
import { useAoSair } from '@/core/auth/useAoSair';

/** These leave by themselves when the session ends, and need their state to know where to. */
const SAEM_SOZINHOS = ['cliente', 'massagista', 'conta'];

/** A screen stays mounted under later ones. It starts afresh when its account leaves, or "back" would show its data. */
export function EcraDaConta({ nome, children }: { nome: string; children: ReactNode }) {
  const [saidas, setSaidas] = useState(0);
  useAoSair(() => {
    if (!SAEM_SOZINHOS.includes(nome)) setSaidas(saidas + 1);
  });

  return <Fragment key={saidas}>{children}</Fragment>;
}
