import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type Metal, paragensDoMetal } from '../appearance/metais';
import { DIAGONAL, NOITE } from '../appearance/noite';

interface CartaoDaNoiteProps {
  metal: Metal;
  raio: number;
  borda: number;
  /** How far in from the corners the night's gradient starts and ends, 0 to 1. */
  recuo: number;
  children: ReactNode;
}

/** The pass's dark card in a metal frame. It clips its content and leaves the padding to it. */
export function CartaoDaNoite({ metal, raio, borda, recuo, children }: CartaoDaNoiteProps) {
  return (
    <LinearGradient
      {...paragensDoMetal(metal)}
      {...DIAGONAL}
      style={{ flexShrink: 1, borderRadius: raio, padding: borda }}
    >
      <LinearGradient
        colors={[NOITE.a, NOITE.b, NOITE.c]}
        start={{ x: recuo, y: 0 }}
        end={{ x: 1 - recuo, y: 1 }}
        style={{ flexShrink: 1, borderRadius: raio - borda, overflow: 'hidden' }}
      >
        {children}
      </LinearGradient>
    </LinearGradient>
  );
}
