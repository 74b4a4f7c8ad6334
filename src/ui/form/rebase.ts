type Meaning<Entry> = (entry: Entry) => unknown;

/** The entries of `draft` that no longer mean what they do in `base`. */
export function editsOf<T extends object, Entry>(
  base: T,
  draft: T,
  meaning: Meaning<Entry> = JSON.stringify,
): Partial<T> {
  const before = new Map(Object.entries(base));
  const edited = Object.entries(draft).filter(
    ([name, entry]) => meaning(entry) !== meaning(before.get(name)),
  );
  return Object.fromEntries(edited) as Partial<T>;
}

/**
 * `draft`, begun from `base`, over what is stored now: an entry that was edited stays as it is, and any other
 * follows `fresh`. A form's fields, a menu's services and a week's days are all entries.
 */
export function rebase<T extends object, Entry>(base: T, draft: T, fresh: T, meaning?: Meaning<Entry>): T {
  const result = Array.isArray(draft) ? [] : {};
  return Object.assign(result, draft, editsOf(draft, fresh, meaning), editsOf(base, draft, meaning));
}
