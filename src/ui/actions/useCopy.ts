import { useEffect, useState } from 'react';
import { announce } from '@/platform/accessibility/screenReader';
import { copyText } from '@/platform/clipboard';
import { depoisDe } from '../activity/depoisDe';

/** `copied` is true for `ms` after `copy` succeeds, which is announced. Copying again meanwhile does not prolong it. */
export function useCopy(text: string, ms: number, announcement: string) {
  const [copied, setCopied] = useState(false);

  useEffect(() => {
    if (!copied) return;
    return depoisDe(ms, () => setCopied(false));
  }, [copied, ms]);

  async function copy() {
    if (!(await copyText(text))) return;
    setCopied(true);
    announce(announcement);
  }

  return { copied, copy };
}
