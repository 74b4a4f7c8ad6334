import { useEffect, useState } from 'react';
import { type ChaveDoMenu, comMudanca, type OpcaoDoMenu } from '@/rules/services/menu';
import { useBusy } from '@/ui/data/useBusy';
import type { Lugar } from '../places/lugar';
import { guardarMontra } from './api';
import type { MontraEmEdicao } from './montra';
import {
  type Campos,
  comCampos,
  comecarEnvio,
  concluirEnvio,
  pedidoDe,
  rascunhoDe,
  type SeccaoEditavel,
} from './rascunho';

const MARCA_DE_GUARDADO_MS = 2500;

export function useRascunho(initial: MontraEmEdicao) {
  const [rascunho, setRascunho] = useState(() => rascunhoDe(initial));
  const [, run] = useBusy();
  const { guardada, aGuardar } = rascunho;

  useEffect(() => {
    if (!guardada || aGuardar) return;
    const timer = setTimeout(
      () => setRascunho((atual) => ({ ...atual, guardada: null })),
      MARCA_DE_GUARDADO_MS,
    );
    return () => clearTimeout(timer);
  }, [guardada, aGuardar]);

  function saveSection(seccao: SeccaoEditavel) {
    void run(async () => {
      const aEnviar = comecarEnvio(rascunho, seccao);
      setRascunho(aEnviar);
      if (!aEnviar.aGuardar) return;
      const reply = await guardarMontra(pedidoDe(aEnviar));
      setRascunho((atual) => concluirEnvio(atual, seccao, aEnviar.campos, reply));
    });
  }

  function mudar(mudanca: Partial<Campos>) {
    setRascunho((atual) => comCampos(atual, mudanca));
  }

  function mudarOpcao(chave: ChaveDoMenu, mudanca: Partial<OpcaoDoMenu>) {
    setRascunho((atual) => comCampos(atual, { opts: comMudanca(atual.campos.opts, chave, mudanca) }));
  }

  function juntarLugar(lugar: Lugar) {
    setRascunho((atual) => ({ ...atual, lugares: new Map(atual.lugares).set(lugar.nomeNorm, lugar) }));
  }

  return { rascunho, mudar, mudarOpcao, juntarLugar, saveSection };
}

export type Editor = ReturnType<typeof useRascunho>;
