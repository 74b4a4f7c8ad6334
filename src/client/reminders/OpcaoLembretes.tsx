import { useTranslations } from '@/core/i18n/useTranslations';
import { useOptimisticValue } from '@/ui/data/useOptimisticValue';
import { SwitchRow } from '@/ui/form/Switch';
import { guardarLembretesDoCliente } from './api';

export function OpcaoLembretes({ inicial }: { inicial: boolean }) {
  const t = useTranslations('lembretesCliente');
  const { value, change } = useOptimisticValue(inicial, { queue: true });
  const mudar = (ligado: boolean) => void change(ligado, () => guardarLembretesDoCliente(ligado));

  return <SwitchRow label={t('opcao')} hint={t('opcaoDesc')} value={value} onValueChange={mudar} />;
}
