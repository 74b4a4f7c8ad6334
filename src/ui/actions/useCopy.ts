import { useEffect, useState } from 'react';
import { copyText } from '@/platform/clipboard';
import { depoisDe } from '../activity/depoisDe';

/** `copied` is true for `ms` after `copy` succeeds. Copying again meanwhile does not prolong it. */
export function useCopy(text: string, ms: number) {
  const [copied, setCopied] = useState(false);

  useEffect(() => {
    if (!copied) return;
    return depoisDe(ms, () => setCopied(false));
  }, [copied, ms]);

  async function copy(): Promise<boolean> {
    const done = await copyText(text);
    if (done) setCopied(true);
    return done;
  }

  return { copied, copy };
}
