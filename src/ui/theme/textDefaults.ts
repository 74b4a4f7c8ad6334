import { fontStack } from '@/platform/display/fontStack';
import { EXTRA_TEXT_SIZES } from './classes';

const DISPLAY_FACE = /^font-display(-bold)?$/;
const TEXT_FACE = /^font-(sans|medium|semibold|bold)$/;
const HEAVY_WEIGHT = /^font-(extrabold|black)$/;
const TEXT_CLASS = /^(?:[a-z-]+:)*text-(.+)$/;
const NOT_A_COLOR = new RegExp(
  `^(?:\\[\\d.*|(?:xs|sm|base|lg|[2-9]?xl|${EXTRA_TEXT_SIZES.join('|')})(?:/.+)?|center|left|right|justify|start|end|ellipsis|clip|wrap|nowrap|balance|pretty)$`,
);

const FACE_OF_WEIGHT: Record<string, string> = {
  500: 'Inter_500Medium',
  600: 'Inter_600SemiBold',
  700: 'Inter_700Bold',
  800: 'Inter_700Bold',
  900: 'Inter_700Bold',
  bold: 'Inter_700Bold',
};

const FACE_OF_CLASS: Record<string, string> = {
  'font-sans': 'Inter_400Regular',
  'font-medium': 'Inter_500Medium',
  'font-semibold': 'Inter_600SemiBold',
  'font-bold': 'Inter_700Bold',
  'font-display': 'Sora_600SemiBold',
  'font-display-bold': 'Sora_700Bold',
};

type Weight = 400 | 500 | 600 | 700;

interface OwnStyle {
  fontFamily?: string;
  fontWeight?: string | number;
  color?: unknown;
}

const split = (className: string) => className.split(/\s+/);

function setsColor(name: string): boolean {
  const rest = TEXT_CLASS.exec(name)?.[1];
  return rest !== undefined && !NOT_A_COLOR.test(rest);
}

/** In `font-display font-bold` both classes pick a face, and the display one is meant. */
export function preferDisplayFace(className: string): string {
  const names = split(className);
  if (!names.some((name) => DISPLAY_FACE.test(name))) return className;
  return names.filter((name) => !TEXT_FACE.test(name)).join(' ');
}

/** The face and colour a text lacks. An inline value beats a class, so nothing already set is returned. */
export function textDefaults(className: string, style: OwnStyle, ink: string | undefined) {
  const names = split(className);
  const defaults: { fontFamily?: string; color?: string } = {};

  if (!style.fontFamily && !names.some((name) => TEXT_FACE.test(name) || DISPLAY_FACE.test(name))) {
    const weight = style.fontWeight ?? (names.some((name) => HEAVY_WEIGHT.test(name)) ? 700 : 400);
    defaults.fontFamily = FACE_OF_WEIGHT[weight] ?? 'Inter_400Regular';
  }
  if (ink && style.color == null && !names.some(setsColor)) defaults.color = ink;
  return defaults;
}

/** The weight in the name of one of the app's faces. */
export function weightOfFace(face: string | undefined) {
  const digits = /_([4-7]00)/.exec(face ?? '')?.[1];
  return digits ? (Number(digits) as Weight) : undefined;
}

/**
 * The face that a text ends up with, and its weight. Scripts the face lacks (Arabic, Chinese, Japanese,
 * and Cyrillic in headings) are drawn by a system font, which is bold only when asked.
 */
export function faceStyle(className: string, family: string | undefined) {
  const face =
    family ??
    split(className)
      .map((name) => FACE_OF_CLASS[name])
      .filter(Boolean)
      .pop();
  const fontWeight = weightOfFace(face);
  return face && fontWeight ? { fontFamily: fontStack(face), fontWeight } : undefined;
}
