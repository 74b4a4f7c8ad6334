import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import type { Failure } from '@/core/backend/outcome';
import { useBusy } from '@/ui/data/useBusy';
import type { Papel } from '../bar/separadores';
import { guardarPapel, lerNomeGuardado } from './api';

/** The confirmation step that is open, if any. */
type Passo = { papel: 'cliente'; nome: string } | { papel: 'massagista' } | null;

export function useEscolhaDoPapel() {
  const { user, role, refreshRole } = useAuth();
  const [passo, setPasso] = useState<Passo>(null);
  const [tocado, setTocado] = useState<Papel | null>(null);
  /** What went wrong if, after a choice, no role is found. */
  const [falha, setFalha] = useState<Failure | null>(null);
  const [aLerNome, lerNome] = useBusy();
  const [aGuardar, guardar] = useBusy();

  async function comecarCliente() {
    if (user) await lerNome(async () => setPasso({ papel: 'cliente', nome: await lerNomeGuardado(user.id) }));
  }

  async function choose(papel: Papel, nome?: string) {
    if (!user) return;
    await guardar(async () => {
      const desfecho = await guardarPapel(user.id, papel, nome);
      setFalha(desfecho === 'failed' ? desfecho : 'unknown');
      // After a failure too: the account may have a role already.
      await refreshRole();
    });
  }

  function voltar() {
    setPasso(null);
    setTocado(null);
    setFalha(null);
  }

  return {
    passo,
    emFoco: passo?.papel ?? tocado,
    aLerNome,
    aGuardar,
    falha: aGuardar || role ? null : falha,
    tocar: setTocado,
    comecarCliente,
    comecarMassagista: () => setPasso({ papel: 'massagista' }),
    choose,
    voltar,
  };
}
