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
