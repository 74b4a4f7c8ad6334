import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Carregando } from '@/ui/data/Carregando';
import { useBusy } from '@/ui/data/useBusy';
import { ErrorText } from '@/ui/form/ErrorText';
import { Field } from '@/ui/form/Field';
import { useTextoPorEnviar } from '@/ui/form/useTextoPorEnviar';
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
  const { texto, intencao, escrever, limparSeAindaFor } = useTextoPorEnviar(bookingId);
  const [erro, setErro] = useState<string | null>(null);
  const [busy, run] = useBusy();
  const body = texto.trim();

  async function enviar() {
    setErro(null);
    const reply = await enviarMensagem(intencao, { bookingId, body });
    if (!reply.ok && reply.error) return setErro(reply.error);
    if (reply.ok) limparSeAindaFor(body);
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
          value={texto}
          onChangeText={(novo) => {
            escrever(novo);
            if (!novo.trim()) setErro(null);
          }}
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
