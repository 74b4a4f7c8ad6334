import { useState } from 'react';
import type { AcceptsGender } from '@/rules/audience/publicoAlvo';
import { useBusy } from '@/ui/data/useBusy';
import type { Resultado } from '../ResultadoDaEscrita';
import { guardarDescobrivel, guardarPublico } from './api';
import type { Publico } from './publico';

/** Each change shows at once, and is put back when its write fails. */
export function usePublico(carregado: Publico, aoGuardar?: (publico: Publico) => void) {
  const [publico, setPublico] = useState(carregado);
  const [resultado, setResultado] = useState<Resultado>(null);
  const [ocupado, run] = useBusy();

  const chave = JSON.stringify(carregado);
  const [chaveVista, setChaveVista] = useState(chave);
  if (chave !== chaveVista) {
    setChaveVista(chave);
    setPublico(carregado);
  }

  function escrever(mudanca: Partial<Publico>, guardar: () => Promise<Partial<Publico> | null>) {
    void run(async () => {
      setPublico({ ...publico, ...mudanca });
      setResultado(null);
      const guardado = await guardar().catch(() => null);
      const final = { ...publico, ...guardado };
      setPublico(final);
      setResultado(guardado ? 'guardado' : 'falhou');
      if (guardado) aoGuardar?.(final);
    });
  }

  return {
    publico,
    ocupado,
    resultado,
    escolher(valor: AcceptsGender) {
      if (valor !== publico.valor) escrever({ valor }, () => guardarPublico(valor));
    },
    mostrarNaProcura(descobrivel: boolean) {
      if (descobrivel !== publico.descobrivel)
        escrever({ descobrivel }, () => guardarDescobrivel(descobrivel));
    },
  };
}
