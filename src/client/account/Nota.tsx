import { Caixa, type CaixaTom } from '@/ui/Caixa';
import { Text } from '@/ui/Text';

/** What came of an account action, announced as it appears. */
export function Nota({ tom = 'destaque', children }: { tom?: CaixaTom; children: string }) {
  return (
    <Caixa tom={tom} espaco="justo">
      <Text aria-live="polite" className="text-sm">
        {children}
      </Text>
    </Caixa>
  );
}
