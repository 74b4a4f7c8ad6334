import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { tocar } from '@/platform/haptics';
import { pousou, repousar, soltar, useMovimento } from './movimento';
import { useArrasto } from './useArrasto';
import { novaViragem, type Sentido, type Viragem } from './viragem';

/** A turn whose spring has not landed by then is ended anyway. */
const PRAZO_DA_VIRAGEM_MS = 750;
const IMPULSO_DA_SETA = 1.4;

/** The current month and the page turn that changes it. */
export function useViragem(mesInicial: number, primeiroMes: number) {
  const [{ mes, viragem }, setEstado] = useState<{ mes: number; viragem: Viragem | null }>({
    mes: mesInicial,
    viragem: null,
  });
  const movimento = useMovimento();
  // The landing and the timer may both come: the first one takes the turn from here.
  const porFinalizar = useRef<Viragem | null>(null);
  const relogio = useRef<ReturnType<typeof setTimeout>>(undefined);

  const desarmarRelogio = () => clearTimeout(relogio.current);

  const finaliza = () => {
    const terminada = porFinalizar.current;
    if (!terminada) return;
    porFinalizar.current = null;
    desarmarRelogio();
    const passo = movimento.progresso.get() > 0.5 ? terminada.sentido : 0;
    setEstado((estado) => ({ mes: estado.mes + passo, viragem: null }));
    tocar('leve');
  };

  const armarRelogio = () => {
    desarmarRelogio();
    relogio.current = setTimeout(finaliza, PRAZO_DA_VIRAGEM_MS);
  };

  const prepararViragem = (sentido: Sentido) =>
    setEstado((estado) =>
      estado.viragem ? estado : { ...estado, viragem: novaViragem(estado.mes, sentido) },
    );

  const acompanhar = useEffectEvent((atual: Viragem | null) => {
    porFinalizar.current = atual;
    if (!atual) return repousar(movimento);
    movimento.viragemAtiva.set(true);
    movimento.arranquePendente.set(false);
    // A flick can land before React has drawn its sheet.
    if (pousou(movimento)) finaliza();
  });
  const { naPrimeira } = movimento;
  useLayoutEffect(() => naPrimeira.set(mes <= primeiroMes), [naPrimeira, mes, primeiroMes]);
  useLayoutEffect(() => acompanhar(viragem), [viragem]);
  useEffect(() => () => clearTimeout(relogio.current), []);

  useAnimatedReaction(
    () => movimento.viragemAtiva.get() && pousou(movimento),
    (chegou) => {
      if (!chegou) return;
      movimento.aSoltar.set(false);
      scheduleOnRN(finaliza);
    },
  );

  const gesto = useArrasto(movimento, { prepararViragem, armarRelogio, desarmarRelogio });
  const aVirar = () => porFinalizar.current !== null;

  const virar = (sentido: Sentido) => {
    if (aVirar()) return;
    prepararViragem(sentido);
    movimento.sentido.set(sentido);
    movimento.progresso.set(0);
    soltar(movimento, 1, IMPULSO_DA_SETA);
    armarRelogio();
  };

  const irParaMes = (indice: number) => setEstado((estado) => ({ ...estado, mes: indice }));

  return { mesMostrado: viragem?.deBaixo ?? mes, viragem, movimento, gesto, aVirar, virar, irParaMes };
}
