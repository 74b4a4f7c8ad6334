import { type ReactNode, type Ref, useId } from 'react';
import { type HostInstance, View } from 'react-native';
import { Text } from '../Text';
import { cn } from '../theme/classes';
import { ChipRail } from './ChipRail';

interface GrupoProps {
  rotulo: string;
  nota?: string;
  /** Stands beside the label, and is said with it. */
  error?: string;
  /** The label's. */
  ref?: Ref<HostInstance>;
  /** One line that scrolls to the card's edges, in place of wrapping. */
  desliza?: boolean;
  children: ReactNode;
}

/** A labelled row of radio pills. The label is read on its own, because an iPhone says no group's name. */
export function GrupoDeEscolha({ rotulo, nota, error, ref, desliza = false, children }: GrupoProps) {
  const rotuloId = useId();
  const fichas = (
    <View
      role="radiogroup"
      aria-labelledby={rotuloId}
      className={cn('flex-row gap-2', !desliza && 'flex-wrap')}
    >
      {children}
    </View>
  );

  return (
    <View className="gap-2">
      <Text ref={ref} id={rotuloId} className="font-medium text-sm">
        {rotulo}
        {error && <Text className="text-danger-ink">{` · ${error}`}</Text>}
      </Text>
      {desliza ? <ChipRail>{fichas}</ChipRail> : fichas}
      {nota ? <Text className="text-caption text-muted">{nota}</Text> : null}
    </View>
  );
}
