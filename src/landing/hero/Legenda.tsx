import { Text } from '@/ui/Text';
import { LIGHT } from '@/ui/theme/tokens';

/** The caption of a control in the hero's search box. The control carries the spoken name. */
export function Legenda({ children }: { children: string }) {
  return (
    <Text
      aria-hidden
      className="font-semibold text-3xs uppercase tracking-widest"
      style={{ color: LIGHT.muted }}
    >
      {children}
    </Text>
  );
}
