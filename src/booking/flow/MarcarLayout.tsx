import { Stack } from 'expo-router';
import { PILHA } from '@/core/navigation/transicoes';

/** One flow at a time, whoever the therapist: going back must never uncover an earlier booking. */
export function MarcarLayout() {
  return (
    <Stack screenOptions={PILHA}>
      <Stack.Screen name="[id]" dangerouslySingular={(name) => name} />
    </Stack>
  );
}
