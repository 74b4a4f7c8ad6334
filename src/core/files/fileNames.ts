const EXTENSION = /^[a-z0-9]{2,5}$/;
const KNOWN_TYPES = ['pdf', 'png', 'webp'];

/** The result goes into a bucket path, so nothing but plain letters and digits is taken from the name. */
export function extOf(file: { name: string; mimeType: string }, fallback: string): string {
  const ending = file.name.slice(file.name.lastIndexOf('.') + 1).toLowerCase();
  if (EXTENSION.test(ending)) return ending;
  return KNOWN_TYPES.find((type) => file.mimeType.includes(type)) ?? fallback;
}

/** Keeps file names apart. It is no secret. */
export function shortId(): string {
  return Date.now().toString(36) + Math.random().toString(36).slice(2, 10);
}
