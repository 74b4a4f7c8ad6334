import type { ComponentProps } from 'react';
import { FichaDeEscolha } from '@/ui/form/FichaDeEscolha';
import { GrupoDeEscolha } from '@/ui/form/GrupoDeEscolha';

interface LinhaDeOpcoesProps<T> extends Omit<ComponentProps<typeof GrupoDeEscolha>, 'children'> {
  opcoes: { valor: T | null; rotulo: string }[];
  escolhido: T | null;
  aoEscolher: (valor: T | null) => void;
}

/** A group of chips, where a press on the chosen one clears the choice. */
export function LinhaDeOpcoes<T>({ opcoes, escolhido, aoEscolher, ...grupo }: LinhaDeOpcoesProps<T>) {
  return (
    <GrupoDeEscolha {...grupo}>
      {opcoes.map(({ valor, rotulo }) => (
        <FichaDeEscolha
          key={String(valor)}
          rotulo={rotulo}
          escolhida={valor === escolhido}
          onEscolher={() => aoEscolher(valor === escolhido ? null : valor)}
        />
      ))}
    </GrupoDeEscolha>
  );
}
