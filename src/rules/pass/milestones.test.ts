import { milestoneProgress, publicMilestone } from './milestones';

it.each([
  [null, 0, 10, 0, 10],
  [-4, 0, 10, 0, 10],
  [9.9, 0, 10, 90, 1],
  [12, 1, 25, 13, 13],
  [25, 2, 50, 0, 25],
  [600, 7, undefined, 100, 0],
])('%p sessions earn %i milestones', (total, ganhos, proximo, pct, faltam) => {
  const { earned, next, ...resto } = milestoneProgress(total);
  expect([earned.length, next?.count, resto.pct, resto.faltam]).toEqual([ganhos, proximo, pct, faltam]);
});

it('shows a milestone in public only from 25 sessions', () => {
  expect([24, 25, 149].map((total) => publicMilestone(total)?.key)).toEqual([
    undefined,
    'reconhecido',
    'centena',
  ]);
});
