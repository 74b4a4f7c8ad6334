const kindOf = (value: unknown) => Object.prototype.toString.call(value).slice(8, -1);

/**
 * Gives `shown` when `next` equals it. Otherwise gives `next`, in which each part that equals its counterpart
 * has become that same object, so that what depends on it alone sees no change.
 */
export function keepEqual<T>(shown: T, next: T): T {
  const kind = kindOf(next);
  if (Object.is(shown, next) || kind !== kindOf(shown)) return next;
  if (kind === 'Map' || kind === 'Set') {
    const entries = [...(shown as Iterable<unknown>)];
    return keepEqual(entries, [...(next as Iterable<unknown>)]) === entries ? shown : next;
  }
  if (kind !== 'Array' && kind !== 'Object') return next;

  const before = shown as Record<string, unknown>;
  const parts = next as Record<string, unknown>;
  const keys = Object.keys(parts);
  let same = keys.length === Object.keys(before).length;
  for (const key of keys) {
    parts[key] = keepEqual(before[key], parts[key]);
    same &&= key in before && Object.is(parts[key], before[key]);
  }
  return same ? shown : next;
}
