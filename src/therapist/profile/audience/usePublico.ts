/*
 * Holds the card's values and sends each change to `api.ts`. Both setters go through `escrever`,
 * which shows the change, runs the write and merges what the backend gave back.
 */
import type { AcceptsGender } from '@/rules/audience/publicoAlvo';
import { useOptimisticValue } from '@/ui/data/useOptimisticValue';
import { type Guardado, guardarDescobrivel, guardarPublico } from './api';
import type { Publico } from './publico';

/** Each change shows at once. When its write fails it gives way to what `reler` finds stored. */
export function usePublico(carregado: Publico, reler?: () => Promise<unknown>) {
  const { value: publico, busy: ocupado, outcome, change } = useOptimisticValue(carregado);

  function escrever(mudanca: Partial<Publico>, guardar: () => Promise<Guardado>) {
    void change({ ...publico, ...mudanca }, async () => {
      const guardado = await guardar();
      // The reading starts after either result, but only a failure waits for it, so the stored
      // values are in before the optimistic one is dropped.
      const relido = reler?.();
      // An object is saved columns; a `Failure` is a string.
      if (typeof guardado === 'object') return { value: { ...publico, ...guardado } };
      await relido;
      return guardado;
    });
  }

  return {
    publico,
    ocupado,
    outcome,
    escolher(valor: AcceptsGender) {
      // Choosing the current value sends no write.
      if (valor !== publico.valor) escrever({ valor }, () => guardarPublico(publico, valor));
    },
    mostrarNaProcura(descobrivel: boolean) {
      if (descobrivel !== publico.descobrivel)
        escrever({ descobrivel }, () => guardarDescobrivel(descobrivel));
    },
  };
}
