import type { ReactNode } from 'react';
import { createTranslator } from 'use-intl/core';
import '@/platform/pluralRules';
import { withWesternDigits } from '@/rules/intl';
import type { Locale } from '@/rules/locales';
import type { ListKey, MessageKey, Namespace, ValueName } from './keys';
import { entryAt } from './palavra';

export type MessageValues = Record<string, string | number>;
type RichValues = Record<string, string | number | ((chunks: ReactNode) => ReactNode)>;

/** A message that takes values cannot be asked for without them, unless its key is known only at run time. */
type Values<N extends Namespace | undefined, Key extends string, All> =
  MessageKey<N> extends Key
    ? [values?: All]
    : [ValueName<N, Key>] extends [never]
      ? [values?: All]
      : [values: All & Record<ValueName<N, Key>, string | number>];

export type Translator<N extends Namespace | undefined = undefined> = {
  <Key extends MessageKey<N>>(key: Key, ...values: Values<N, Key, MessageValues>): string;
  /** Each tag in the message is drawn by the function of the same name. */
  rich<Key extends MessageKey<N>>(key: Key, ...values: Values<N, Key, RichValues>): ReactNode;
  raw(key: ListKey<N>): string[];
  raw(key: MessageKey<N>): string;
  has(key: string | null | undefined): key is MessageKey<N> & string;
  /** For a key made from a server's code: its text when the catalogue has one, else the fallback's. */
  or(key: string | null | undefined, fallback: MessageKey<N>, values?: MessageValues): string;
};

export type Translators = <N extends Namespace | undefined = undefined>(namespace?: N) => Translator<N>;

/** The formatter without its own key types, which cannot follow a catalogue chosen at run time. */
type Formatter = {
  (path: string, values: MessageValues): string;
  rich(path: string, values: RichValues): ReactNode;
  raw(path: string): unknown;
};

function scoped(format: Formatter, catalogue: object, namespace: string | undefined) {
  const path = (key: string) => (namespace ? `${namespace}.${key}` : key);
  // Given no values at all, a release build of the formatter would show a forgotten placeholder as it stands.
  const text = (key: string, values: MessageValues = {}) => withWesternDigits(format(path(key), values));
  const has = (key?: string | null): key is string =>
    !!key && typeof entryAt(catalogue, path(key)) === 'string';

  return Object.assign(text, {
    has,
    rich: (key: string, values: RichValues = {}) => format.rich(path(key), values),
    raw: (key: string) => format.raw(path(key)),
    or: (key: string | null | undefined, fallback: string, values?: MessageValues) =>
      text(has(key) ? key : fallback, values),
  });
}

/** The translators of one language, each made once. A message that cannot be formatted shows as its path. */
export function createTranslators(locale: Locale, catalogue: object): Translators {
  const format = createTranslator({
    locale,
    messages: catalogue,
    onError: (error) => console.warn('[i18n]', locale, error.message),
  }) as unknown as Formatter;
  const made = new Map<string | undefined, unknown>();

  return <N extends Namespace | undefined>(namespace?: N) => {
    if (!made.has(namespace)) made.set(namespace, scoped(format, catalogue, namespace));
    return made.get(namespace) as Translator<N>;
  };
}
