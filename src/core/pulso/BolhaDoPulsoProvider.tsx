import { createContext, type ReactNode, use, useState } from 'react';
import type { PulsoSala } from '@/rules/community/salas';

const MAXIMO_POR_LER = 99;

type Estado = {
  /** The minimised room; null means no bubble. */
  canal: PulsoSala | null;
  naoLidas: number;
};

type Operacoes = {
  minimizar: (canal: PulsoSala) => void;
  /** The user closed the bubble. */
  fechar: () => void;
  /** The chat came into view. */
  abriu: () => void;
  contar: (naoLidas: number) => void;
};

const SEM_BOLHA: Estado = { canal: null, naoLidas: 0 };
const nada = () => {};

const Contexto = createContext<Estado & Operacoes>({
  ...SEM_BOLHA,
  minimizar: nada,
  fechar: nada,
  abriu: nada,
  contar: nada,
});

export function BolhaDoPulsoProvider({ children }: { children: ReactNode }) {
  const [estado, setEstado] = useState(SEM_BOLHA);
  // Made once: focus effects and subscriptions depend on these keeping their identity.
  const [operacoes] = useState<Operacoes>(() => ({
    minimizar: (canal) => setEstado({ canal, naoLidas: 0 }),
    fechar: () => setEstado(SEM_BOLHA),
    abriu: () => setEstado(SEM_BOLHA),
    contar: (naoLidas) => setEstado((antes) => ({ ...antes, naoLidas: Math.min(naoLidas, MAXIMO_POR_LER) })),
  }));

  return <Contexto value={{ ...estado, ...operacoes }}>{children}</Contexto>;
}

/** The minimised chat room. Outside the provider there is none, and the operations do nothing. */
export function useBolhaDoPulso() {
  return use(Contexto);
}
