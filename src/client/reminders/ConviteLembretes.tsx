import { useState } from 'react';
import { type Outcome, textOfFailure } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { storage, strictStorage } from '@/platform/storage';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { useAsync } from '@/ui/data/useAsync';
import { useBusy } from '@/ui/data/useBusy';
import { ErrorText } from '@/ui/form/ErrorText';
import { Text } from '@/ui/Text';
import { guardarLembretesDoCliente } from './api';

const CHAVE_DA_RESPOSTA = 'quorela.lembretes.convite';

/** Asks on each device until it is answered, and a yes counts once it is stored. */
export function ConviteLembretes() {
  const t = useTranslations('lembretesCliente');
  const raiz = useTranslations();
  const porResponder = useAsync(async () => !(await strictStorage.getItem(CHAVE_DA_RESPOSTA)));
  const [resposta, setResposta] = useState<Outcome | 'agoraNao' | null>(null);
  const [busy, run] = useBusy();

  function responder(nova: Outcome | 'agoraNao') {
    setResposta(nova);
    if (nova === 'done' || nova === 'agoraNao') void storage.setItem(CHAVE_DA_RESPOSTA, '1');
  }

  if (!porResponder.data || resposta === 'agoraNao') return null;
  if (resposta === 'done') {
    return (
      <Card>
        <Text role="alert" aria-live="polite" className="text-sm">
          {t('ligado')}
        </Text>
      </Card>
    );
  }

  return (
    <Card>
      <Text className="font-display text-lg">{t('titulo')}</Text>
      <Text className="text-muted text-sm">{t('desc')}</Text>
      <ErrorText>{resposta && !busy && raiz(textOfFailure(resposta, 'passe.lembretes.erro'))}</ErrorText>
      <Button
        calmo
        label={t('ligar')}
        loading={busy}
        onPress={() => run(async () => responder(await guardarLembretesDoCliente(true)))}
      />
      <Button
        variant="secondary"
        label={t('agoraNao')}
        disabled={busy}
        onPress={() => responder('agoraNao')}
      />
    </Card>
  );
}
