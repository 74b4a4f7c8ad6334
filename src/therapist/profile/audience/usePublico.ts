import type { AcceptsGender } from '@/rules/audience/publicoAlvo';
import { useOptimisticValue } from '@/ui/data/useOptimisticValue';
import { guardarDescobrivel, guardarPublico } from './api';
import type { Publico } from './publico';

/** Each change shows at once, and is put back when its write fails. */
export function usePublico(carregado: Publico, aoGuardar?: (publico: Publico) => void) {
  const { value: publico, busy: ocupado, saved, change } = useOptimisticValue(carregado);

  function escrever(mudanca: Partial<Publico>, guardar: () => Promise<Partial<Publico> | null>) {
    void change({ ...publico, ...mudanca }, async () => {
      const guardado = await guardar();
      if (!guardado) return false;
      const value = { ...publico, ...guardado };
      aoGuardar?.(value);
      return { value };
    });
  }

  return {
    publico,
    ocupado,
    saved,
    escolher(valor: AcceptsGender) {
      if (valor !== publico.valor) escrever({ valor }, () => guardarPublico(valor));
    },
    mostrarNaProcura(descobrivel: boolean) {
      if (descobrivel !== publico.descobrivel)
        escrever({ descobrivel }, () => guardarDescobrivel(descobrivel));
    },
  };
}
