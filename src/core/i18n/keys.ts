import type pt from '@/catalogues/pt.json';
import type { MessageValueNames } from './messageValues';

/** Portuguese is the reference: every other catalogue has its keys, and a wrong key does not compile. */
export type Catalogue = typeof pt;

type Entry = string | string[];

type PathsTo<Tree, Wanted> = {
  [Key in keyof Tree & string]: Tree[Key] extends Wanted
    ? Key
    : Tree[Key] extends Entry
      ? never
      : `${Key}.${PathsTo<Tree[Key], Wanted>}`;
}[keyof Tree & string];

type Groups<Tree> = {
  [Key in keyof Tree & string]: Tree[Key] extends Entry ? never : Key | `${Key}.${Groups<Tree[Key]>}`;
}[keyof Tree & string];

type At<Tree, Path> = Path extends `${infer Head}.${infer Rest}`
  ? At<Tree[Head & keyof Tree], Rest>
  : Path extends keyof Tree
    ? Tree[Path]
    : Tree;

/** A top-level namespace such as "comunidade", or a group inside one such as "comunidade.pulso". */
export type Namespace = Groups<Catalogue>;

/** The keys of a namespace's messages. With no namespace, the whole dotted paths. */
export type MessageKey<N extends Namespace | undefined = undefined> = PathsTo<At<Catalogue, N>, string>;

/** The names of the values that a message takes; for several keys, of all that any of them takes. */
export type ValueName<
  N extends Namespace | undefined,
  Key extends string,
> = MessageValueNames[(N extends string ? `${N}.${Key}` : Key) & keyof MessageValueNames];

export type ListKey<N extends Namespace | undefined = undefined> = PathsTo<At<Catalogue, N>, string[]>;

/** The key that a table gives to a server's error code, or the fallback for a code it does not know. */
export function keyForCode<const Key extends string, const Fallback extends string>(
  table: Readonly<Record<string, Key>>,
  code: string | null | undefined,
  fallback: Fallback,
): Key | Fallback {
  return (code && Object.hasOwn(table, code) && table[code]) || fallback;
}
