import { DARK, LIGHT, type ThemeTokens } from './tokens';

function toVariables(tokens: ThemeTokens): Record<string, string> {
  return Object.fromEntries(
    Object.entries(tokens).map(([token, color]) => [
      `--color-${token.replace(/[A-Z\d]/g, '-$&').toLowerCase()}`,
      color,
    ]),
  );
}

/** The style variables behind class names such as `bg-surface-2` and `text-primary-ink`. */
export const LIGHT_VARS = toVariables(LIGHT);
export const DARK_VARS = toVariables(DARK);
