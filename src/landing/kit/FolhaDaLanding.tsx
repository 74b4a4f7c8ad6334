import type { ComponentProps } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useEntrance } from '@/ui/motion/useEntrance';
import { ModalFrame } from '@/ui/sheet/ModalFrame';
import { cn } from '@/ui/theme/classes';

const MAX_WIDTH = 560;
const MAX_HEIGHT = 0.88;

type FolhaDaLandingProps = ComponentProps<typeof ModalFrame> & {
  /** A fixed share of the screen's height. Without it the sheet fits its content. */
  altura?: number;
  /** Slides up as well as fading in. */
  sobe?: boolean;
  className?: string;
};

/** A bottom sheet with no handle, title or padding: each of the landing's sheets draws its own head. */
export function FolhaDaLanding({ altura, sobe, className, children, ...frame }: FolhaDaLandingProps) {
  return (
    <ModalFrame {...frame}>
      <Painel altura={altura} sobe={sobe} className={className}>
        {children}
      </Painel>
    </ModalFrame>
  );
}

function Painel({
  altura,
  sobe,
  className,
  children,
}: Pick<FolhaDaLandingProps, 'altura' | 'sobe' | 'className' | 'children'>) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const entrance = useEntrance({ rise: height / 2, duration: 300, skip: !sobe });

  return (
    <Animated.View style={[{ width: '100%', maxWidth: MAX_WIDTH, flexShrink: 1 }, entrance]}>
      <View
        className={cn('shrink overflow-hidden rounded-t-sheet bg-surface', className)}
        style={{ height: altura && height * altura, maxHeight: height * MAX_HEIGHT, paddingBottom: bottom }}
      >
        {children}
      </View>
    </Animated.View>
  );
}
