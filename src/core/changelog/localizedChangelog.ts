import { formatDate } from '@/rules/intl';
import {
  CHANGELOG,
  type ChangelogAudience,
  type ChangelogEntry,
  type ChangelogLang,
  type ChangelogPoint,
  type ChangelogShot,
} from './entries';

export type LocalizedShot = {
  now: string;
  before?: string;
  ratio: number;
  beforeRatio?: number;
  alt: string;
};
export type LocalizedPoint = Omit<ChangelogPoint, 'shot'> & { shot?: LocalizedShot };

export type LocalizedChangelogEntry = {
  date: string;
  time?: string;
  title: string;
  items: readonly string[];
  /** Exactly one per item. */
  points: (LocalizedPoint | null)[];
};

/** The notes are written in two languages: every locale but Portuguese reads English. */
export function changelogLang(locale?: string): ChangelogLang {
  return locale && !locale.startsWith('pt') ? 'en' : 'pt';
}

/** A screenshot's path on the web host. */
export function shotPath(version: string, id: string, kind: 'now' | 'before', lang: ChangelogLang): string {
  return `/novidades/${version}/${id}-${kind}-${lang}.webp`;
}

function localizeShot(shot: ChangelogShot, version: string, lang: ChangelogLang): LocalizedShot {
  return {
    now: shotPath(version, shot.id, 'now', lang),
    ratio: shot.ratio,
    alt: lang === 'en' ? shot.altEn : shot.alt,
    ...(shot.before?.langs.includes(lang) && {
      before: shotPath(version, shot.id, 'before', lang),
      beforeRatio: shot.before.ratio,
    }),
  };
}

function localizeEntry(entry: ChangelogEntry, lang: ChangelogLang): LocalizedChangelogEntry {
  const { date, time, version } = entry;
  const items = lang === 'en' ? entry.itemsEn : entry.items;
  const points = items.map((_, index) => {
    const point = entry.points?.[index];
    if (!point) return null;
    const { shot, ...rest } = point;
    return shot && version ? { ...rest, shot: localizeShot(shot, version, lang) } : rest;
  });
  return { date, time, title: lang === 'en' ? entry.titleEn : entry.title, items, points };
}

export function localizedChangelog(locale?: string, entries = CHANGELOG): LocalizedChangelogEntry[] {
  return entries.map((entry) => localizeEntry(entry, changelogLang(locale)));
}

type Point = Pick<ChangelogPoint, 'audience' | 'link'> | null | undefined;

/** Item positions in reading order: the reader's own role first, then everybody's, then the other role's. */
export function itemOrder(points: readonly Point[], audience?: ChangelogAudience | null): number[] {
  const positions = points.map((_, index) => index);
  if (!audience) return positions;
  const group = (index: number) => {
    const target = points[index]?.audience;
    if (!target) return 1;
    return target === audience ? 0 : 2;
  };
  return positions.sort((a, b) => group(a) - group(b) || a - b);
}

/** Links lead into a role's area, so they show only to a reader who can follow them. */
export function showLink(point: Point, audience?: ChangelogAudience | null): boolean {
  return Boolean(point?.link && audience && (point.audience ?? audience) === audience);
}

/** "26 de dezembro", with the year when it is not the current one. */
export function formatarDia(ymd: string, locale: string): string {
  const dia = new Date(`${ymd}T12:00:00Z`);
  if (Number.isNaN(dia.getTime())) return ymd;
  const year = dia.getUTCFullYear() === new Date().getUTCFullYear() ? undefined : 'numeric';
  try {
    return formatDate(dia, locale, { day: 'numeric', month: 'long', year, timeZone: 'UTC' });
  } catch {
    return ymd;
  }
}
