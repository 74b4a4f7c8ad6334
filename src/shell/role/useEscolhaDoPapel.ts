import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { recover } from '@/core/failures';
import { useBusy } from '@/ui/data/useBusy';
import type { Papel } from '../bar/separadores';
import { guardarPapel, lerNomeGuardado } from './api';

/** The confirmation step that is open, if any. */
type Passo = { papel: 'cliente'; nome: string } | { papel: 'massagista' } | null;

export function useEscolhaDoPapel() {
  const { user, role, refreshRole } = useAuth();
  const [passo, setPasso] = useState<Passo>(null);
  const [tocado, setTocado] = useState<Papel | null>(null);
  const [tentou, setTentou] = useState(false);
  const [aLerNome, lerNome] = useBusy();
  const [aGuardar, guardar] = useBusy();

  async function comecarCliente() {
    if (user) await lerNome(async () => setPasso({ papel: 'cliente', nome: await lerNomeGuardado(user.id) }));
  }

  async function choose(papel: Papel, nome?: string) {
    if (!user) return;
    setTentou(true);
    // The role is read also after a failure, when only the reply may have been lost. `falhou` goes by what is found.
    await guardar(() => guardarPapel(user.id, papel, nome).finally(refreshRole)).catch(recover('papel'));
  }

  function voltar() {
    setPasso(null);
    setTocado(null);
    setTentou(false);
  }

  return {
    passo,
    emFoco: passo?.papel ?? tocado,
    aLerNome,
    aGuardar,
    falhou: tentou && !aGuardar && !role,
    tocar: setTocado,
    comecarCliente,
    comecarMassagista: () => setPasso({ papel: 'massagista' }),
    choose,
    voltar,
  };
}
