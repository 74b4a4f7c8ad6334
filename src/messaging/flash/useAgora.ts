import { useNow } from '@/ui/activity/useNow';

const TIQUE_MS = 15_000;

/** The clock of the flash screens, which count in whole minutes. */
export function useAgora(): number {
  return useNow(TIQUE_MS);
}
