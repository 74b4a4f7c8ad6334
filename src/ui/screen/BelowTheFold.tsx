import { type ReactNode, startTransition, useEffect, useState } from 'react';
import { depoisDe } from '../activity/depoisDe';

/** What a screen does not open on: drawn right after the rest, in slices between which the phone answers a touch. */
export function BelowTheFold({ children }: { children: ReactNode }) {
  const [due, setDue] = useState(false);
  useEffect(() => depoisDe(0, () => startTransition(() => setDue(true))), []);
  return due && children;
}
