import { alertsRaised, showAlert } from '@/platform/alert';

/** What people have pressed and still wait for, on any screen. */
const presses = new Set<Promise<unknown>>();

/** Counts the work of a press among them until it ends. `useBusy` and its kin do so by themselves. */
export function underWay<T>(work: Promise<T>): Promise<T> {
  presses.add(work);
  return work.finally(() => presses.delete(work));
}

/** Says why they come to nothing, unless their screens do so in an alert. What else those show may be gone with them. */
export async function explainFailure(reason: string): Promise<void> {
  if (presses.size === 0) return;
  const alertsBefore = alertsRaised();
  await Promise.allSettled(presses);
  // Whoever waits for them goes first.
  await new Promise((resolve) => setTimeout(resolve));
  if (alertsRaised() === alertsBefore) showAlert(reason);
}
