import { MINUTE_MS } from '@/rules/time/units';
import { useNow } from '@/ui/activity/useNow';

/** The clock for ages in days, so that a screen left open overnight moves on. */
export const useRelogioDoAdmin = () => useNow(10 * MINUTE_MS, true);
