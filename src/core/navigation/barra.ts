import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Easing, makeMutable, withSpring, withTiming } from 'react-native-reanimated';
import { createStore, useStore } from '@/core/store';

/** Height of the bottom bar's strip of tabs, without the safe-area inset. */
export const ALTURA_DA_BARRA = 66;

const INTERVALO_DE_ROLAGEM_MS = 16;
/** Smaller moves are a resting thumb, not a wish to scroll. */
const MOVIMENTO_MINIMO = 8;
/** This close to the top the bar never hides. */
const ZONA_DO_TOPO = 24;

const altura = createStore(0);

export function definirAltura(pontos: number): void {
  altura.set(pontos);
}

/** The room the bottom bar takes, inset included; 0 on screens without it. */
export function useAlturaDaBarraGlobal(): number {
  return useStore(altura);
}

/** How far scrolling has pushed the bar away: 0 shown, 1 hidden. */
export const barraEscondida = makeMutable(0);

export function mostrarBarra(): void {
  barraEscondida.set(withSpring(0, { damping: 15, stiffness: 180, mass: 0.7 }));
}

function esconderBarra(): void {
  barraEscondida.set(withTiming(1, { duration: 240, easing: Easing.out(Easing.cubic) }));
}

/** Props for a vertical scroll view: scrolling down hides the bottom bar, scrolling up brings it back. */
export function useBarraAoRolar() {
  const ultimoY = useRef(0);

  function onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = event.nativeEvent.contentOffset;
    const movimento = y - ultimoY.current;
    if (Math.abs(movimento) < MOVIMENTO_MINIMO) return;
    ultimoY.current = y;

    const alvo = movimento > 0 && y > ZONA_DO_TOPO ? 1 : 0;
    if (barraEscondida.get() === alvo) return;
    if (alvo === 1) esconderBarra();
    else mostrarBarra();
  }

  return { scrollEventThrottle: INTERVALO_DE_ROLAGEM_MS, onScroll };
}
