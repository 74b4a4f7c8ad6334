import { ScrollView, View } from 'react-native';
import { Text } from '../Text';
import { cn } from '../theme/classes';
import { ModalFrame, type ModalProps } from './ModalFrame';

interface DialogProps extends ModalProps {
  title?: string;
  /** The spoken name of a dialog without a title. */
  label?: string;
  contentClassName?: string;
}

/** A modal card in the middle of the screen. For a plain yes or no, `confirmAlert` is enough. */
export function Dialog({ title, label, contentClassName, children, ...modal }: DialogProps) {
  return (
    <ModalFrame {...modal} label={label ?? title} className="justify-center px-6 pb-6">
      <View className="w-full max-w-sm shrink overflow-hidden rounded-3xl border border-line bg-surface shadow-2xl">
        <ScrollView
          className="grow-0"
          contentContainerClassName={cn('gap-4 p-6', contentClassName)}
          keyboardShouldPersistTaps="handled"
        >
          {title ? (
            <Text role="heading" aria-level={2} className="font-display text-lg">
              {title}
            </Text>
          ) : null}
          {children}
        </ScrollView>
      </View>
    </ModalFrame>
  );
}
