import { Text } from '@/ui/Text';

/** The screen's notice, at the foot of the sheet or the card. */
export function AvisoDaZona({ texto }: { texto: string | null }) {
  if (!texto) return null;
  return (
    <Text aria-live="polite" className="text-center font-semibold text-caption text-primary-ink">
      {texto}
    </Text>
  );
}
