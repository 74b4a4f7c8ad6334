import { useEffect, useEffectEvent } from 'react';
import { onBackButton } from '@/platform/backButton';
import { useFocused } from './useEcraAtivo';

/** The system's back button runs `action` in place of leaving the screen, while that one has focus. */
export function useBackButton(action: () => unknown, enabled = true): void {
  const taken = useFocused() && enabled;
  const onBack = useEffectEvent(action);
  useEffect(() => (taken ? onBackButton(() => onBack()) : undefined), [taken]);
}
