import { useRef, useState } from 'react';

/** The text of a box that stays editable while it is being sent. */
export function useTextoPorEnviar() {
  const [texto, setTexto] = useState('');
  const atual = useRef('');

  function escrever(novo: string) {
    atual.current = novo;
    setTexto(novo);
  }

  /** Empties the box unless something else was typed meanwhile, and says whether it did. */
  function limparSeAindaFor(enviado: string): boolean {
    const igual = atual.current === enviado;
    if (igual) escrever('');
    return igual;
  }

  return { texto, escrever, limparSeAindaFor };
}
