import { createStore } from '@/core/store';

const reaberturas = createStore(0);

/** For a tab or a notification that leads to where the user already is, of which no navigation event tells. */
export function reabrirEcra(): void {
  reaberturas.set(reaberturas.get() + 1);
}

export const aoReabrir = reaberturas.subscribe;
