import { clamp } from '@/rules/clamp';

const SIX_DIGIT_HEX = /^#[\da-f]{6}$/i;

const toByte = (value: number) => Math.round(value).toString(16).padStart(2, '0');

/** `#rrggbb` at an opacity from 0 to 1. Any other form of colour comes back unchanged. */
export function alfa(color: string, opacity: number): string {
  return SIX_DIGIT_HEX.test(color) ? color + toByte(clamp(opacity, 0, 1) * 255) : color;
}

/** The `#rrggbb` colour that lies `fraction` of the way between two others. */
export function misturar(from: string, to: string, fraction: number): string {
  const channels = [1, 3, 5].map((at) => {
    const start = Number.parseInt(from.slice(at, at + 2), 16);
    const end = Number.parseInt(to.slice(at, at + 2), 16);
    return toByte(start + (end - start) * fraction);
  });
  return `#${channels.join('')}`;
}
