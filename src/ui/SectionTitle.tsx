import { createContext, type ReactNode, type RefCallback, use } from 'react';
import { type HostInstance, View } from 'react-native';
import { Row } from './Row';
import { Text } from './Text';

const VARIANTS = {
  display: 'font-display text-lg',
  overline: 'font-semibold text-muted text-xs uppercase tracking-wider',
};

/** Set by a block that the screen can lead to, which then takes the focus to its title. */
export const TitleRef = createContext<RefCallback<HostInstance> | undefined>(undefined);

interface SectionTitleProps {
  children: ReactNode;
  /** `overline` is the small, muted, upper-case kind. */
  variant?: keyof typeof VARIANTS;
  hint?: string;
  right?: ReactNode;
}

export function SectionTitle({ children, variant = 'display', hint, right }: SectionTitleProps) {
  return (
    <View className="gap-1">
      <Row className="justify-between">
        <Text ref={use(TitleRef)} role="heading" aria-level={2} className={`shrink ${VARIANTS[variant]}`}>
          {children}
        </Text>
        {right}
      </Row>
      {hint ? <Text className="text-muted text-sm">{hint}</Text> : null}
    </View>
  );
}
