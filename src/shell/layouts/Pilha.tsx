import { Stack } from 'expo-router';
import { PILHA } from '@/core/navigation/transicoes';
import { screenBoundary } from '../crash/screenBoundary';

/** The layout of a folder that only stacks its screens. */
export function Pilha() {
  return <Stack screenOptions={PILHA} screenLayout={screenBoundary} />;
}
