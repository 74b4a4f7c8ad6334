import { useState } from 'react';
import { randomUuid } from '@/platform/random';

/**
 * One thing that the person wants done, however many requests that takes. The server does the work of a key once,
 * and answers its repetitions as it did the first time.
 */
export type Intention = {
  /** A UUID, which also serves as the id of a row that the app adds by itself. */
  readonly key: string;
  /** What comes next is wanted anew. Any answer does this, so call it only when a read shows the work done. */
  end(): void;
};

/** For one draft; or on the spot, when another press does no harm: it replaces a whole, or finds what is there. */
export function newIntention(): Intention {
  let key = randomUuid();
  return {
    get key() {
      return key;
    },
    end() {
      key = randomUuid();
    },
  };
}

function createIntentions() {
  const latest = new Map<string, { wish: string; intention: Intention }>();

  /** The same one for as long as `wish` is the latest for `subject`: a press that undoes another is a new wish. */
  return (subject = '', wish = ''): Intention => {
    const known = latest.get(subject);
    if (known?.wish === wish) return known.intention;
    const intention = newIntention();
    latest.set(subject, { wish, intention });
    return intention;
  };
}

/** The intentions of a screen, or of one of its drafts. Ask for one as the button is pressed. */
export const useIntentions = () => useState(createIntentions)[0];
