import { useState } from 'react';
import { View } from 'react-native';
import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Carregando } from '@/ui/data/Carregando';
import { useBusy } from '@/ui/data/useBusy';
import { ErrorText } from '@/ui/form/ErrorText';
import { Field } from '@/ui/form/Field';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { MENSAGEM_MAX } from '../records';
import { enviarMensagem } from './api';

const ERRO_GENERICO = 'mensagens.erroMensagem';

export function Compositor({ bookingId, aoEnviar }: { bookingId: string; aoEnviar: () => Promise<unknown> }) {
  const t = useTranslations();
  const { tokens } = useTheme();
  const [rascunho, setRascunho] = useState('');
  const [erro, setErro] = useState<string | null>(null);
  const [busy, run] = useBusy();
  const intencaoDe = useIntentions();
  const body = rascunho.trim();

  function escrever(texto: string) {
    setRascunho(texto);
    if (texto.trim()) return;
    setErro(null);
    // What is typed next is another message, even in the same words.
    intencaoDe().end();
  }

  async function enviar() {
    setErro(null);
    const reply = await enviarMensagem(intencaoDe(), { bookingId, body });
    if (!reply.ok && reply.error) return setErro(reply.error);
    // What was typed during the send stays.
    if (reply.ok) setRascunho((atual) => (atual.trim() === body ? '' : atual));
    await aoEnviar();
    // It may be there, and the list now shows whether it is.
    if (!reply.ok) setErro('comum.semResposta');
  }

  return (
    <View className="gap-2">
      {erro !== null && (
        <View className="rounded-xl border border-danger/40 bg-danger-tint px-3 py-2">
          <ErrorText className="text-caption">{t.or(erro, ERRO_GENERICO)}</ErrorText>
        </View>
      )}
      <View className="flex-row items-end gap-2">
        <Field
          multiline
          aria-label={t('mensagens.placeholder')}
          placeholder={t('mensagens.placeholder')}
          maxLength={MENSAGEM_MAX}
          value={rascunho}
          onChangeText={escrever}
          className="web:field-sizing-content max-h-32 flex-1 rounded-3xl"
        />
        <Pressable
          aria-label={t('mensagens.enviar')}
          aria-busy={busy}
          tato="medio"
          disabled={busy || !body}
          onPress={() => run(enviar)}
          className={cn(
            'size-12 items-center justify-center rounded-full',
            body || busy ? 'bg-primary' : 'bg-surface-2',
          )}
        >
          {busy ? (
            <Carregando size="small" color={tokens.onPrimary} />
          ) : (
            <Icon name="enviar" size={18} color={body ? tokens.onPrimary : tokens.muted} />
          )}
        </Pressable>
      </View>
    </View>
  );
}
