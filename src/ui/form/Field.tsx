import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { algarismos } from '@/rules/text/algarismos';
import { cn } from '../theme/classes';
import { useTheme } from '../theme/ThemeProvider';
import { useTextLimit } from '../theme/textScale';

export type FieldProps = ComponentProps<typeof TextInput>;

const NUMERIC = /^(num|decimal|phone|tel)/;

/**
 * Codes are pasted with blanks and signs, so the limit comes after these are gone. The system's own would cut digits.
 * Other numbers keep their signs: without its comma, 49,90 would be 4990.
 */
function numberInput({ inputMode, maxLength, onChangeText }: FieldProps): FieldProps {
  return {
    maxLength: undefined,
    onChangeText(text) {
      const number = algarismos(text);
      const typed = inputMode === 'numeric' ? number.replace(/[^\p{L}\d]/gu, '') : number;
      onChangeText?.(typed.slice(0, maxLength));
    },
  };
}

/** A bare text input: give it an `aria-label`, or use `TextField`. */
export function Field({ className, ...rest }: FieldProps) {
  const { tokens } = useTheme();
  const limit = useTextLimit();

  return (
    <TextInput
      placeholderTextColor={tokens.muted}
      cursorColor={tokens.primary}
      textAlignVertical={rest.multiline ? 'top' : 'center'}
      maxFontSizeMultiplier={limit}
      {...rest}
      {...(NUMERIC.test(rest.inputMode ?? rest.keyboardType ?? '') && numberInput(rest))}
      className={cn(
        // A size without a line height: on iOS a line height pushes a single line off centre.
        'min-h-12 rounded-lg border border-line-input bg-surface px-4 font-sans text-[16px] text-ink focus:border-primary',
        rest.multiline && 'py-3',
        className,
      )}
    />
  );
}
