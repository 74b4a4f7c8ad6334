// `toLocaleString` and `localeCompare` build a formatter at every call, which takes most of a
// millisecond on Android. These keep theirs. They take a language tag: pass `bcp47(locale)`.

const numberFormats = new Map<string, Intl.NumberFormat>();
const dateFormats = new Map<string, Intl.DateTimeFormat>();
const collators = new Map<string, Intl.Collator>();

function kept<T>(cache: Map<string, T>, settings: unknown[], build: () => T): T {
  const key = JSON.stringify(settings);
  const formatter = cache.get(key) ?? build();
  cache.set(key, formatter);
  return formatter;
}

/** Phones write Arabic numbers and dates in digits of their own, some here and some there. The app writes 0 to 9. */
const ARABIC_SIGNS = '٠١٢٣٤٥٦٧٨٩٫٬٪';
const WESTERN_SIGNS = '0123456789.,%';

export function withWesternDigits(text: string): string {
  return text.replace(/[٠-٩٫٬٪]/g, (sign) => WESTERN_SIGNS[ARABIC_SIGNS.indexOf(sign)] ?? sign);
}

/** Japanese and Chinese never pad the day that follows a month's name: 9月2日. */
function asWritten(tag: string | undefined, options: Intl.DateTimeFormatOptions): Intl.DateTimeFormatOptions {
  return options.day === '2-digit' && /^(ja|zh)/.test(tag ?? '') ? { ...options, day: 'numeric' } : options;
}

/**
 * The blanks from a date's last number to its hour and "PM", and from an American month to its day. After a Japanese or
 * Chinese date the blank stays, as the line would end inside the date.
 */
const BESIDE_HOUR = /(?<![一-鿿)]) (?=(\d\d?, )?\D*(\d+[:.]\d\d\D*)?$)/g;

let device = { zone: '', asOf: '' };

/**
 * A formatter stays in the zone it was built in. On Hermes only a new one notices that the device's
 * has changed (`Date` does not), so one is built to ask, once a second at most.
 */
function followDeviceZone() {
  const asOf = new Date().toString();
  if (asOf === device.asOf) return;
  const zone = new Intl.DateTimeFormat().resolvedOptions().timeZone;
  if (zone !== device.zone) dateFormats.clear();
  device = { zone, asOf };
}

/** In the device's time zone unless `options` name one. Without a tag, in the device's language. */
export function formatDate(
  instant: Date | string | number,
  tag: string | undefined,
  options: Intl.DateTimeFormatOptions,
): string {
  const date = new Date(instant);
  // A formatter would throw, and one bad date would take its whole screen down.
  if (Number.isNaN(date.getTime())) return String(date);
  if (!options.timeZone) followDeviceZone();
  const build = () => new Intl.DateTimeFormat(tag, asWritten(tag, options));
  const text = withWesternDigits(kept(dateFormats, [tag, options], build).format(date));
  return options.hour ? text.replace(BESIDE_HOUR, '\u00a0') : text;
}

/** Apple's formatter rounds a half to even: give it a value that `arredondar` has rounded. */
export function formatNumber(value: number, tag: string, options?: Intl.NumberFormatOptions): string {
  const build = () => new Intl.NumberFormat(tag, options);
  return withWesternDigits(kept(numberFormats, [tag, options], build).format(value));
}

export function compareText(a: string, b: string, tag?: string): number {
  return kept(collators, [tag], () => new Intl.Collator(tag)).compare(a, b);
}
