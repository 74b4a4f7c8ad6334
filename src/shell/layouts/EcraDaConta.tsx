import { Redirect } from 'expo-router';
import { Fragment, type ReactNode, useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { useAoSair } from '@/core/auth/useAoSair';

/** These leave by themselves when the session ends, and need their state to know where to. */
const SAEM_SOZINHOS = ['cliente', 'massagista', 'conta'];
/** After a sign-out these ask for a sign-in with no way back, as whoever comes next may be somebody else. */
const PESSOAIS = ['cliente', 'massagista', 'mensagens/[id]'];

/** A screen stays mounted under later ones. It starts afresh when its account leaves, or "back" would show its data. */
export function EcraDaConta({ nome, children }: { nome: string; children: ReactNode }) {
  const { session, signOuts } = useAuth();
  const [signOutsAoAbrir] = useState(signOuts);
  const [saidas, setSaidas] = useState(0);
  useAoSair(() => {
    if (!SAEM_SOZINHOS.includes(nome)) setSaidas(saidas + 1);
  });

  if (!session && signOuts > signOutsAoAbrir && PESSOAIS.includes(nome)) return <Redirect href="/login" />;
  return <Fragment key={saidas}>{children}</Fragment>;
}
