import { bronze, cream, gold, honey, jade, mint, pine, sunlight, teal } from '../palette';
import { clipped, down, line, mirrored, path, pierced } from '../svg';

const HEART = 'M0-10C-88-72-84-200 0-297C84-200 88-72 0-10Z';
const INNER = 'M0-6C112-22 180-122 162-252C62-214-10-120 0-6Z';
const OUTER = 'M0-6C112 14 224-34 265-146C160-164 50-110 0-6Z';
const GAP = 17;

type Tones = Record<'heart' | 'inner' | 'outer', [tip: string, base: string]>;

export const ON_LIGHT: Tones = { heart: [honey, bronze], inner: ['#35b5a1', teal], outer: ['#17796f', pine] };
export const ON_DARK: Tones = { heart: [sunlight, gold], inner: [mint, jade], outer: ['#4fc2a4', '#17796f'] };
export const ON_TEAL: Tones = {
  heart: [sunlight, gold],
  inner: [cream, '#d9e6d5'],
  outer: [mint, '#4fc2a4'],
};

const cutOut = (d: string) => path(d, '#000') + line(d, '#000', GAP);

function petals(heart: string, inner: string, outer: string): string {
  return (
    pierced(mirrored(cutOut(INNER)) + cutOut(HEART), mirrored(outer)) +
    pierced(cutOut(HEART), mirrored(inner)) +
    heart
  );
}

/** The lotus mark: 535 wide and 300 high, standing on the origin. */
export function symbol({ heart, inner, outer }: Tones): string {
  const folded = (d: string, tones: string[], fold: string) =>
    path(d, down(...tones)) + clipped(d, path(fold, '#ffffff24'));
  return petals(
    folded(HEART, heart, 'M0 0V-300H-90V0Z'),
    folded(INNER, inner, 'M0-6Q110-110 162-252H0Z'),
    folded(OUTER, outer, 'M0-6Q160-50 265-146V-200H0Z'),
  );
}

export const flatSymbol = (fill: string) => petals(path(HEART, fill), path(INNER, fill), path(OUTER, fill));
