import { useState } from 'react';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { hapticSuccess } from '@/platform/haptics';
import { MOTIVO_MAX } from '@/rules/money/ledger';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { useBusy } from '@/ui/data/useBusy';
import { Field } from '@/ui/form/Field';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { contestarPenalizacao } from './api';

export function ContestBox({ id, onDone }: { id: string; onDone: () => void }) {
  const t = useTranslations('massagistaMarcacoes');
  const tComum = useTranslations('comum');
  const [aberta, setAberta] = useState(false);
  const [motivo, setMotivo] = useState('');
  const [aEnviar, run] = useBusy();

  async function enviar() {
    const desfecho = await contestarPenalizacao(id, motivo);
    if (desfecho === 'unknown') return showAlert(tComum('semResposta'));
    if (desfecho === 'failed') return showAlert(t('erro.contestar'));
    hapticSuccess();
    setAberta(false);
    onDone();
  }

  if (!aberta) {
    return (
      <Pressable semBrilho onPress={() => setAberta(true)} className="min-h-11 justify-center self-start">
        <Text className="font-medium text-primary-ink text-xs underline">{t('contestar.abrir')}</Text>
      </Pressable>
    );
  }

  return (
    <Caixa espaco="justo" respiro="justo" style={{ marginTop: 4 }}>
      <Text className="text-muted text-xs">{t('contestar.descricao')}</Text>
      <Field
        multiline
        aria-label={t('contestar.placeholder')}
        placeholder={t('contestar.placeholder')}
        maxLength={MOTIVO_MAX}
        value={motivo}
        onChangeText={setMotivo}
        className="min-h-14"
      />
      <Button
        variant="secondary"
        label={t('contestar.enviar')}
        loading={aEnviar}
        onPress={() => run(enviar)}
      />
    </Caixa>
  );
}
