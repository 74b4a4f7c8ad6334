import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from '@/core/i18n/useTranslations';
import { IconButton } from '../IconButton';
import { useTecladoAberto } from '../keyboard/useTecladoAberto';
import { useEntrance } from '../motion/useEntrance';
import { RevealingScrollView } from '../screen/RevealingScrollView';
import { Text } from '../Text';
import { cn } from '../theme/classes';
import { ModalFrame, type ModalProps } from './ModalFrame';

const MAX_WIDTH = 560;

interface SheetProps extends ModalProps {
  title?: string;
  subtitle?: string;
  /** The spoken name of a sheet without a title. */
  label?: string;
  /** The spoken name of the close button, when "close" is not enough. */
  closeLabel?: string;
  /** Stays in view under the scrolling content: the sheet's buttons. */
  footer?: ReactNode;
  /** False for content that brings its own list. */
  scroll?: boolean;
  /** The most the sheet may take of the screen's height, from 0 to 1. */
  maxHeight?: number;
  /** Overrides the content's padding and gap. */
  contentClassName?: string;
}

/** A modal panel that rises from the bottom edge. Its content is mounted only while it shows. */
export function Sheet(props: SheetProps) {
  return (
    <ModalFrame {...props} label={props.label ?? props.title}>
      <Panel {...props} />
    </ModalFrame>
  );
}

function Panel({
  title,
  subtitle,
  closeLabel,
  onClose,
  dismissible = true,
  footer,
  scroll = true,
  maxHeight = 0.9,
  contentClassName,
  children,
}: SheetProps) {
  const t = useTranslations('a11y');
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const entrance = useEntrance({ rise: 240, duration: 280 });
  const isTyping = useTecladoAberto();
  // Above the keyboard a small phone has room for the title and the field that one types in, but for nothing else.
  const allScrolls = isTyping && scroll;
  const intro = subtitle ? <Text className="text-muted text-sm">{subtitle}</Text> : null;
  const foot = footer ? <View className="gap-2 px-5 py-2">{footer}</View> : null;
  const content = cn('gap-4 px-5 pt-2 pb-4', contentClassName);

  return (
    <Animated.View
      style={[{ width: '100%', maxWidth: MAX_WIDTH, maxHeight: height * maxHeight, flexShrink: 1 }, entrance]}
    >
      <View
        className="shrink rounded-t-3xl border-line border-t bg-surface pt-2"
        style={{ paddingBottom: isTyping ? 16 : Math.max(insets.bottom, 16) }}
      >
        <View className="mt-2 mb-3 h-1 w-10 self-center rounded-full bg-line" />
        {title ? (
          <View className="gap-1 px-5 pb-2">
            <View className="flex-row items-center gap-3">
              <Text role="heading" aria-level={2} className="flex-1 font-display text-lg">
                {title}
              </Text>
              {dismissible && (
                <IconButton icon="fechar" label={closeLabel ?? t('fechar')} onPress={() => onClose()} />
              )}
            </View>
            {!allScrolls && intro}
          </View>
        ) : null}
        {scroll ? (
          <RevealingScrollView
            className="grow-0"
            contentContainerClassName={content}
            keyboardShouldPersistTaps="handled"
          >
            {allScrolls && intro}
            {children}
            {allScrolls && <View className="-mx-5">{foot}</View>}
          </RevealingScrollView>
        ) : (
          <View className={cn('shrink', content)}>{children}</View>
        )}
        {!allScrolls && foot}
      </View>
    </Animated.View>
  );
}
