/*
 * Lets an admin issue a milestone credit to a massagista by ID and credit type. Pressing the
 * button runs perguntar, which checks the two inputs and asks for confirmation; only then does
 * doEmit send the request, under the busy flag that drives the button's loading state. The ID and
 * the chosen source live in local state and are cleared only after a reply that carries a code.
 * The parent learns through onEmitido that its data may have changed.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useIntentions } from '@/core/backend/intentions';
import { showAlert } from '@/platform/alert';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { useBusy } from '@/ui/data/useBusy';
import { TextField } from '@/ui/form/TextField';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { confirmar } from '../kit/confirmar';
import { SEM_RESPOSTA } from '../kit/texto';
import { emitirCredito } from './api';
import { type AdminCreditosPostRequest, FONTES_DE_MARCO, type FonteDeMarco } from './replies';

export function Emissao({ onEmitido }: { onEmitido: () => unknown }) {
  const [id, setId] = useState('');
  const [source, setSource] = useState<FonteDeMarco | null>(null);
  const [aEmitir, run] = useBusy();
  const intencaoDe = useIntentions();

  // Three endings: no answer, a refusal or an answer without a code, and success. Only success
  // clears the form, so after the other two the same ID and source are still there for another
  // try.
  async function doEmit(pedido: AdminCreditosPostRequest) {
    const resposta = await emitirCredito(intencaoDe(), pedido);
    // A failure without an error means the outcome is unknown: the credit may exist. That is why
    // onEmitido runs here too, and is awaited before the alert, so the admin can look for the
    // credit before issuing again.
    if (!resposta.ok && !resposta.error) {
      await onEmitido();
      return showAlert(...SEM_RESPOSTA);
    }
    if (!resposta.ok || !resposta.code) return showAlert('Não foi possível emitir o crédito. Tenta de novo.');
    showAlert('Crédito emitido', `Código: ${resposta.code}`);
    setId('');
    setSource(null);
    onEmitido();
  }

  async function perguntar() {
    const massagistaId = id.trim();
    // The ID is trimmed first, so one made of spaces counts as missing. Past this check source
    // can't be null, which the request type requires.
    if (!massagistaId || !source) {
      return showAlert('Em falta', 'Preenche o ID do massagista e escolhe o tipo de crédito.');
    }
    const confirmou = await confirmar({
      title: 'Emitir crédito de marco',
      message: `Confirmaste a elegibilidade? Isto emite um crédito real (${source}) para este massagista. A ação envolve dinheiro.`,
      confirm: 'Confirmar',
    });
    // The busy flag starts after the confirmation, so cancelling sends nothing and leaves the form
    // as it was.
    if (confirmou) await run(() => doEmit({ massagistaId, source }));
  }

  return (
    <Card respiro="largo">
      <TextField
        label="ID do massagista"
        placeholder="00000000-0000-0000-0000-000000000000"
        autoCapitalize="none"
        autoCorrect={false}
        className="px-3 text-[13px]"
        value={id}
        onChangeText={setId}
      />
      <View className="gap-1.5">
        <Text className="font-medium text-sm">Tipo de crédito</Text>
        <View className="flex-row gap-2.5">
          {FONTES_DE_MARCO.map((fonte) => (
            <Pressable
              key={fonte}
              aria-selected={fonte === source}
              onPress={() => setSource(fonte)}
              className={cn(
                'min-h-11 flex-1 items-center justify-center rounded-full border',
                fonte === source ? 'border-primary bg-primary' : 'border-line-strong bg-surface-2',
              )}
            >
              <Text className={cn('font-medium text-sm', fonte === source && 'text-on-primary')}>
                {fonte}
              </Text>
            </Pressable>
          ))}
        </View>
      </View>
      <Button label="Emitir" loading={aEmitir} onPress={perguntar} />
    </Card>
  );
}
