import { useTranslations } from '@/core/i18n/useTranslations';
import { useOptimisticValue } from '@/ui/data/useOptimisticValue';
import { ErrorText } from '@/ui/form/ErrorText';
import { SwitchRow } from '@/ui/form/Switch';
import { guardarLembretesDoCliente } from './api';

interface OpcaoLembretesProps {
  inicial: boolean;
  /** Reads `inicial` again, after each write. */
  reler?: () => unknown;
}

export function OpcaoLembretes({ inicial, reler }: OpcaoLembretesProps) {
  const t = useTranslations();
  const { value, outcome, change } = useOptimisticValue(inicial, { queue: true });
  const mudar = (ligado: boolean) =>
    void change(ligado, () => guardarLembretesDoCliente(ligado)).then(() => reler?.());

  return (
    <>
      <SwitchRow
        label={t('lembretesCliente.opcao')}
        hint={t('lembretesCliente.opcaoDesc')}
        value={value}
        onValueChange={mudar}
      />
      <ErrorText>{outcome === 'unknown' && t('comum.semResposta')}</ErrorText>
    </>
  );
}
