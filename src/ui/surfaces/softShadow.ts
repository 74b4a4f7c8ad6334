import { alfa } from '../theme/color';

const LIGHT = { boxShadow: `0 10px 20px -10px ${alfa('#1c160c', 0.26)}` };
const DARK = { boxShadow: `0 10px 20px -10px ${alfa('#000000', 0.5)}` };

/** The shadow under every raised surface. */
export function softShadow(isDark: boolean) {
  return isDark ? DARK : LIGHT;
}
