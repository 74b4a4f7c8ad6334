import { contagem, percentagem } from './contagem';

export type Milestone = {
  /** The completed sessions that reach it. */
  count: number;
  key: 'emMovimento' | 'reconhecido' | 'experiente' | 'centena' | 'veterano' | 'mestre' | 'lenda';
  /** The euros of the credit that an administrator issues for it. */
  creditoF2?: number;
  /** Its name stays hidden until it is reached. */
  secret?: boolean;
};

export const MILESTONES: readonly Milestone[] = [
  { count: 10, key: 'emMovimento' },
  { count: 25, key: 'reconhecido' },
  { count: 50, key: 'experiente', creditoF2: 30 },
  { count: 100, key: 'centena' },
  { count: 150, key: 'veterano', creditoF2: 70 },
  { count: 250, key: 'mestre', secret: true },
  { count: 500, key: 'lenda', secret: true },
];

/** From this milestone on, the highest one reached may show on the public profile. */
export const PUBLIC_FROM = 25;

export type MilestoneProgress = {
  count: number;
  earned: Milestone[];
  next: Milestone | null;
  /** Of the way from the last milestone reached to the next. */
  pct: number;
  faltam: number;
};

export function milestoneProgress(total: number | null | undefined): MilestoneProgress {
  const count = contagem(total);
  const earned = MILESTONES.filter((milestone) => milestone.count <= count);
  const next = MILESTONES[earned.length];
  if (!next) return { count, earned, next: null, pct: 100, faltam: 0 };

  const base = earned.at(-1)?.count ?? 0;
  return {
    count,
    earned,
    next,
    pct: percentagem(count - base, next.count - base),
    faltam: next.count - count,
  };
}

/** @public */
export function publicMilestone(total: number | null | undefined): Milestone | null {
  const { count, earned } = milestoneProgress(total);
  return count < PUBLIC_FROM ? null : (earned.at(-1) ?? null);
}
