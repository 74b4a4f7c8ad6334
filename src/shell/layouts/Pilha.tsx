import { Stack } from 'expo-router';
import { PILHA } from '@/core/navigation/transicoes';
import { screenBoundary } from '../crash/screenBoundary';
import { umaVez } from './umaDeCada';

/** The layout of a folder that only stacks its screens. */
export function Pilha() {
  return <Stack UNSTABLE_router={umaVez} screenOptions={PILHA} screenLayout={screenBoundary} />;
}
