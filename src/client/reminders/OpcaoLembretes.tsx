import { useTranslations } from '@/core/i18n/useTranslations';
import { useOptimisticValue } from '@/ui/data/useOptimisticValue';
import { SwitchRow } from '@/ui/form/Switch';
import { guardarLembretesDoCliente } from './api';

interface OpcaoLembretesProps {
  inicial: boolean;
  /** Reads `inicial` again, after each write. */
  reler?: () => unknown;
}

export function OpcaoLembretes({ inicial, reler }: OpcaoLembretesProps) {
  const t = useTranslations('lembretesCliente');
  const { value, change } = useOptimisticValue(inicial, { queue: true });
  const mudar = (ligado: boolean) =>
    void change(ligado, () => guardarLembretesDoCliente(ligado)).then(() => reler?.());

  return <SwitchRow label={t('opcao')} hint={t('opcaoDesc')} value={value} onValueChange={mudar} />;
}
