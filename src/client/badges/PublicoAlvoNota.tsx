import type { AcceptsGender } from '@/rules/audience/publicoAlvo';
import { isGender } from '@/rules/records/massagista';
import { Cracha } from '@/ui/badges/Cracha';

interface PublicoAlvoNotaProps {
  aceita: AcceptsGender | null | undefined;
  soMulheres: string;
  soHomens: string;
}

/** Says that a therapist sees only women or only men; nothing for any other audience. */
export function PublicoAlvoNota({ aceita, soMulheres, soHomens }: PublicoAlvoNotaProps) {
  if (!isGender(aceita)) return null;
  return (
    <Cracha tom="espera" icone="pessoa">
      {aceita === 'feminino' ? soMulheres : soHomens}
    </Cracha>
  );
}
