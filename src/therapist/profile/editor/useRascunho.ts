import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { readBeforeSaving } from '@/core/backend/readBeforeSaving';
import { useTranslations } from '@/core/i18n/useTranslations';
import { announce } from '@/platform/accessibility/screenReader';
import { type ChaveDoMenu, comMudanca, type OpcaoDoMenu } from '@/rules/services/menu';
import { depoisDe } from '@/ui/activity/depoisDe';
import { useBusy } from '@/ui/data/useBusy';
import type { Lugar } from '../places/lugar';
import { guardarMontra, lerMontra } from './api';
import type { MontraEmEdicao, MudarMontra } from './montra';
import {
  type Campos,
  comCampos,
  comErro,
  comecarEnvio,
  comGuardados,
  comLeitura,
  comLugar,
  guardadosApos,
  montraCom,
  rascunhoDe,
  type SeccaoEditavel,
} from './rascunho';

const MARCA_DE_GUARDADO_MS = 2500;

/** The edits over `montra`, which may be read again at any time. */
export function useRascunho(montra: MontraEmEdicao, mudarMontra: MudarMontra) {
  const t = useTranslations('massagistaPerfil');
  const userId = useAuth().user?.id;
  const [rascunho, setRascunho] = useState(() => rascunhoDe(montra));
  const [lida, setLida] = useState(montra);
  const [, run] = useBusy();
  const { guardada, aGuardar } = rascunho;

  if (lida !== montra) {
    setLida(montra);
    setRascunho(comLeitura(rascunho, montra));
  }

  useEffect(() => {
    if (!guardada || aGuardar) return;
    return depoisDe(MARCA_DE_GUARDADO_MS, () => setRascunho((atual) => ({ ...atual, guardada: null })));
  }, [guardada, aGuardar]);

  function saveSection(seccao: SeccaoEditavel) {
    // On a phone the press leaves the focus where it was, and a price field would go on showing what was typed.
    Keyboard.dismiss();
    void run(async () => {
      const aEnviar = comecarEnvio(rascunho, seccao);
      setRascunho(aEnviar);
      if (!aEnviar.aGuardar) return;

      const noServidor = await readBeforeSaving(() => lerMontra(userId));
      if (!noServidor) return setRascunho((atual) => comErro(atual, seccao, 'leitura'));
      const enviado = comLeitura(aEnviar, noServidor);
      const reply = await guardarMontra(userId, enviado);
      if (!reply.ok) return setRascunho((atual) => comErro(atual, seccao, reply.error));
      const guardados = guardadosApos(enviado, reply);
      setRascunho((atual) => comGuardados(atual, aEnviar, guardados, reply.nomeRecusado));
      mudarMontra((atual) => montraCom(atual, guardados));
      announce(t('acoes.guardado'));
    });
  }

  function mudar(mudanca: Partial<Campos>) {
    setRascunho((atual) => comCampos(atual, mudanca));
  }

  function mudarOpcao(chave: ChaveDoMenu, mudanca: Partial<OpcaoDoMenu>) {
    setRascunho((atual) => comCampos(atual, { opts: comMudanca(atual.campos.opts, chave, mudanca) }));
  }

  function juntarLugar(lugar: Lugar) {
    setRascunho((atual) => comLugar(atual, lugar));
  }

  return { rascunho, mudar, mudarOpcao, juntarLugar, saveSection };
}

export type Editor = ReturnType<typeof useRascunho>;
