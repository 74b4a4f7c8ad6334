import { useId } from 'react';
import { View } from 'react-native';
import { Text } from '../Text';
import { cn } from '../theme/classes';
import { ErrorText } from './ErrorText';
import { Field, type FieldProps } from './Field';

interface TextFieldProps extends FieldProps {
  label: string;
  hint?: string;
  /** Shown in place of the hint. */
  error?: string | null;
  /** Shows how much of `maxLength` is used. */
  counter?: boolean;
}

export function TextField({ label, hint, error, counter, className, ...input }: TextFieldProps) {
  const count = counter && input.maxLength ? `${input.value?.length ?? 0}/${input.maxLength}` : null;
  const remarkId = useId();

  return (
    <View className="gap-1.5">
      <Text aria-hidden className="font-medium text-sm">
        {label}
      </Text>
      <Field
        aria-label={label}
        aria-invalid={!!error}
        accessibilityHint={error || hint}
        aria-describedby={error || hint ? remarkId : undefined}
        {...input}
        className={cn(input.multiline && 'min-h-28', error && 'border-danger focus:border-danger', className)}
      />
      {error || hint || count ? (
        <View className="flex-row gap-3">
          <View id={remarkId} className="flex-1">
            {error ? (
              <ErrorText className="text-caption">{error}</ErrorText>
            ) : (
              <Text className="text-caption text-muted">{hint}</Text>
            )}
          </View>
          {count && <Text className="text-caption text-muted tabular-nums">{count}</Text>}
        </View>
      ) : null}
    </View>
  );
}
