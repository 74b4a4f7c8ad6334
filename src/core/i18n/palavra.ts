import type { MessageKey } from './keys';

/** Whatever stands at a dotted path: a message, a list, a group or nothing. */
export function entryAt(catalogue: object, path: string): unknown {
  let entry: unknown = catalogue;
  for (const step of path.split('.')) {
    if (typeof entry !== 'object' || entry === null) return undefined;
    entry = (entry as Record<string, unknown>)[step];
  }
  return entry;
}

/** An unformatted text, for code that runs outside the provider. */
export function palavra(catalogue: object, path: MessageKey, fallback: string): string {
  const entry = entryAt(catalogue, path);
  return typeof entry === 'string' && entry.trim() ? entry : fallback;
}
