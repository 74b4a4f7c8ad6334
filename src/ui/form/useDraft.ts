import { useState } from 'react';
import { rebase } from './rebase';

/**
 * The fields of a form over `loaded`, which may be read again at any time: what was not edited follows it.
 * `loaded` must keep its identity while it is the same.
 */
export function useDraft<T extends object>(loaded: T) {
  const [{ read, base, draft }, setState] = useState({ read: loaded, base: loaded, draft: loaded });
  if (read !== loaded) setState({ read: loaded, base: loaded, draft: rebase(base, draft, loaded) });

  return {
    base,
    draft,
    edit: (changes: Partial<T>) => setState((now) => ({ ...now, draft: { ...now.draft, ...changes } })),
    /** Once `sent` is stored as `stored`, which must also become what is loaded. Later edits stay. */
    saved: (sent: T, stored: T) =>
      setState((now) => ({ ...now, base: stored, draft: rebase(sent, now.draft, stored) })),
  };
}
