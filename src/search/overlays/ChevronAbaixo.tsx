import { Icon } from '@/ui/icons/Icon';
import { outline, path } from '@/ui/icons/icons';

const ABAIXO = outline(path('M6 9.5l6 6 6-6'));

/** Marks a control that opens a list. */
export function ChevronAbaixo({ color, size = 16 }: { color: string; size?: number }) {
  return <Icon def={ABAIXO} size={size} strokeWidth={2} color={color} />;
}
