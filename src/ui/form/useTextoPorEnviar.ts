import { useStore } from '@/core/store';
import { usePorEnviar } from './usePorEnviar';

/** The text of a box that stays editable while it is being sent. With a `destino` it also outlives its screen. */
export function useTextoPorEnviar(destino?: string) {
  const { rascunho, intencao } = usePorEnviar('', destino);

  function escrever(novo: string) {
    rascunho.set(novo);
    // What is typed next is another text, even in the same words.
    if (!novo.trim()) intencao.end();
  }

  /** Empties the box unless something else was typed meanwhile, and says whether it did. */
  function limparSeAindaFor(enviado: string): boolean {
    const igual = rascunho.get().trim() === enviado.trim();
    if (igual) escrever('');
    return igual;
  }

  return { texto: useStore(rascunho), intencao, escrever, limparSeAindaFor };
}
