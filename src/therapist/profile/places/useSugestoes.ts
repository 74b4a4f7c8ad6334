import { useEffect, useState } from 'react';
import { procurarLugares } from './api';
import { consultaDe, type Lugar } from './lugar';

const PAUSA_MS = 350;

/** Suggestions follow what is typed, not the field's value, so a text completed by a pick starts no search. */
export function useSugestoes() {
  const [digitado, setDigitado] = useState('');
  const [sugestoes, setSugestoes] = useState<Lugar[]>([]);
  const [aProcurar, setAProcurar] = useState(false);

  useEffect(() => {
    const consulta = consultaDe(digitado);
    if (!consulta) return;
    let atual = true;
    const timer = setTimeout(async () => {
      setAProcurar(true);
      const lugares = await procurarLugares(consulta);
      if (!atual) return;
      if (lugares) setSugestoes(lugares);
      setAProcurar(false);
    }, PAUSA_MS);
    return () => {
      atual = false;
      clearTimeout(timer);
    };
  }, [digitado]);

  function sugerirPara(texto: string) {
    setDigitado(texto);
    if (consultaDe(texto)) return;
    setSugestoes([]);
    setAProcurar(false);
  }

  return { sugestoes, aProcurar, sugerirPara, parar: () => sugerirPara('') };
}
