import { Children, type ComponentProps, createContext, type ReactNode, use } from 'react';
import { Text as NativeText, StyleSheet } from 'react-native';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { FittedText } from '@/platform/display/FittedText';
import { withLineBreaks } from './theme/lineBreaks';
import { useThemeOpcional } from './theme/ThemeProvider';
import { faceStyle, preferDisplayFace, textDefaults } from './theme/textDefaults';
import { FontScale, TEXT_SCALE, useTextLimit } from './theme/textScale';

export type TextProps = ComponentProps<typeof NativeText>;

/** What kind of text the nearest one around is. */
const Around = createContext<'text' | 'heading' | null>(null);

/**
 * Inter in the theme's ink, unless a class or a style says otherwise. A nested text inherits from its parent. With
 * `aria-live` every system says it as it appears or changes.
 */
export function Text({ className = '', style, numberOfLines, children, ...rest }: TextProps) {
  const around = use(Around);
  const nested = around !== null;
  const ink = useThemeOpcional()?.tokens.ink;
  const own = StyleSheet.flatten(style) ?? {};
  const classes = preferDisplayFace(className);
  const defaults = nested ? undefined : textDefaults(classes, own, ink);
  const face = faceStyle(classes, own.fontFamily ?? defaults?.fontFamily);
  const isPlain = children == null || typeof children === 'string' || typeof children === 'number';
  const limit = useTextLimit(classes);
  const isHeading = around === 'heading' || rest.role === 'heading' || classes.includes('font-display');
  const shown = withLineBreaks(children, isHeading);
  // Enlarged text gets twice the lines, to say as much as it did.
  const isLarger = use(FontScale) > 1 && limit > TEXT_SCALE.fixed && !rest.adjustsFontSizeToFit;
  const Host = rest.adjustsFontSizeToFit ? FittedText : NativeText;
  const live = rest['aria-live'];

  const text = (
    <Host
      maxFontSizeMultiplier={nested ? undefined : limit}
      numberOfLines={numberOfLines && isLarger ? 2 * numberOfLines : numberOfLines}
      // Android hears of `aria-live` from views alone.
      accessibilityLiveRegion={live === 'off' ? 'none' : live}
      {...rest}
      className={classes}
      style={defaults || face ? [style, defaults, face] : style}
    >
      {isPlain ? shown : <Around value={isHeading ? 'heading' : 'text'}>{shown}</Around>}
    </Host>
  );

  if (!live) return text;
  return (
    <>
      {text}
      <Announcement>{children}</Announcement>
    </>
  );
}

function Announcement({ children }: { children: ReactNode }) {
  const words = Children.toArray(children).filter((child) => typeof child !== 'object');
  useLiveAnnouncement(words.join(''));
  return null;
}
