/*
 * Holds the open day and drives the shared values that open and close its panel. Opening measures
 * the door first, then sets the state and starts the motion in the measurement's callback. Closing
 * runs the values back to 0 and clears the day once a timer ends.
 */
import { useRef, useState } from 'react';
import {
  Easing,
  ReduceMotion,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { somarDias } from '@/rules/time/calendario';
import { useBackButton } from '@/ui/activity/useBackButton';
import type { Retangulo } from '../geometria';
import { indiceDoMes } from '../mes';
import type { VistaMedivel } from './PortaDoDia';

// The door and the panel show where the day came from, so they move under reduced motion too.
const SEMPRE = { reduceMotion: ReduceMotion.Never };
const A_TRAVAR = { ...SEMPRE, easing: Easing.out(Easing.cubic) };
/**
 * Damping 15 is below the critical 2·√(150·0.9) ≈ 23.2, so `entrada` passes 1 before it settles.
 */
const MOLA_DO_PAINEL = { ...SEMPRE, damping: 15, stiffness: 150, mass: 0.9 };
const FECHO_MS = 250;

/** Transforms are left out, so a door measures the same while the calendar is shrunk behind the panel. */
function medir(
  porta: VistaMedivel | null,
  agenda: VistaMedivel,
  responder: (onde: Retangulo | null) => void,
) {
  // A null answer is a normal result: `encolher` then keeps the last origin, and `partidaDoPainel`
  // gives scale 1 with no offset.
  if (!porta?.current || !agenda.current) return responder(null);
  porta.current.measureLayout(
    agenda.current,
    (x, y, width, height) => responder({ x, y, width, height }),
    () => responder(null),
  );
}

interface Anfitria {
  agenda: VistaMedivel;
  aVirar: () => boolean;
  irParaMes: (indice: number) => void;
}

/** The open day, the door its panel grows from, and their motion. */
export function useDiaAberto({ agenda, aVirar, irParaMes }: Anfitria) {
  const [dia, setDia] = useState<string | null>(null);
  const [origem, setOrigem] = useState<Retangulo | null>(null);
  const diaDeOrigem = useRef<string | null>(null);
  const portaAberta = useRef<VistaMedivel | null>(null);
  const entrada = useSharedValue(0);
  const porta = useSharedValue(0);
  const cascata = useSharedValue(0);

  const registarAberta = (vista: VistaMedivel) => {
    portaAberta.current = vista;
  };

  const abrir = (ymd: string, vista: VistaMedivel | null) => {
    if (aVirar()) return;
    diaDeOrigem.current = ymd;
    medir(vista, agenda, (onde) => {
      setOrigem(onde);
      setDia(ymd);
      porta.set(withTiming(1, { ...A_TRAVAR, duration: 260 }));
      entrada.set(withSpring(1, MOLA_DO_PAINEL));
      // The delay holds the current value for 140 ms, so it has to be 0 beforehand.
      cascata.set(0);
      cascata.set(withDelay(140, withTiming(1, { ...A_TRAVAR, duration: 400 })));
    });
  };

  const mudarDia = (passo: 1 | -1) => {
    if (!dia) return;
    // From 2026-12-31 a step of 1 gives 2027-01-01, and the calendar follows to the new month.
    // `diaDeOrigem` stays as it was, which is how `fechar` notices the move.
    const outro = somarDias(dia, passo);
    setDia(outro);
    irParaMes(indiceDoMes(outro));
    cascata.set(0);
    cascata.set(withTiming(1, { ...A_TRAVAR, duration: 360 }));
  };

  const encolher = (paraOnde: Retangulo | null) => {
    if (paraOnde) setOrigem(paraOnde);
    cascata.set(withTiming(0, { duration: 120 }));
    entrada.set(withTiming(0, { ...SEMPRE, duration: 240, easing: Easing.in(Easing.cubic) }));
    porta.set(withTiming(0, { ...SEMPRE, duration: 260 }));
  };

  const fechar = () => {
    // On the day it was opened from, `origem` still holds, so null skips the measuring. After a
    // move, the door last given to `registarAberta` is measured.
    medir(dia === diaDeOrigem.current ? null : portaAberta.current, agenda, encolher);
    // The day has to outlast the 240 ms shrink of `entrada`.
    setTimeout(() => setDia(null), FECHO_MS);
  };

  useBackButton(fechar, dia !== null);

  return { dia, origem, entrada, porta, cascata, abrir, mudarDia, fechar, registarAberta };
}
