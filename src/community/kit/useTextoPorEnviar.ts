import { useRef, useState } from 'react';
import { newIntention } from '@/core/backend/intentions';

/** The text of a box that stays editable while it is being sent. */
export function useTextoPorEnviar() {
  const [texto, setTexto] = useState('');
  const atual = useRef('');
  const [intencao] = useState(newIntention);

  function escrever(novo: string) {
    atual.current = novo;
    setTexto(novo);
    // What is typed next is another text, even in the same words.
    if (!novo.trim()) intencao.end();
  }

  /** Empties the box unless something else was typed meanwhile, and says whether it did. */
  function limparSeAindaFor(enviado: string): boolean {
    const igual = atual.current === enviado;
    if (igual) escrever('');
    return igual;
  }

  return { texto, intencao, escrever, limparSeAindaFor };
}
