import { type ComponentProps, createContext, use } from 'react';
import { Text as NativeText, StyleSheet } from 'react-native';
import { useThemeOpcional } from './theme/ThemeProvider';
import { preferDisplayFace, textDefaults } from './theme/textDefaults';

export type TextProps = ComponentProps<typeof NativeText>;

const InsideText = createContext(false);

// The face already has the weight. Asked for it again, browsers smear the glyphs and Android drops the face.
const WEIGHT_IS_IN_THE_FACE = { fontWeight: 'normal' } as const;

/** Inter in the theme's ink, unless a class or a style says otherwise. A nested text inherits from its parent. */
export function Text({ className = '', style, children, ...rest }: TextProps) {
  const nested = use(InsideText);
  const ink = useThemeOpcional()?.tokens.ink;
  const own = StyleSheet.flatten(style) ?? {};
  const isPlain = children == null || typeof children === 'string' || typeof children === 'number';

  return (
    <NativeText
      {...rest}
      className={preferDisplayFace(className)}
      style={
        nested
          ? style
          : [style, textDefaults(className, own, ink), own.fontWeight ? WEIGHT_IS_IN_THE_FACE : null]
      }
    >
      {isPlain ? children : <InsideText value>{children}</InsideText>}
    </NativeText>
  );
}
