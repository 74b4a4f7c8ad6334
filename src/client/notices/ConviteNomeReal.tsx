import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { lerNome } from '@/core/auth/lerNome';
import { mudarPerfil } from '@/core/auth/mudarPerfil';
import { textOfFailure } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SAMPLES } from '@/core/settings';
import { arrumarNome, nomeCompletoValido } from '@/rules/text/nomes';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { useAsync } from '@/ui/data/useAsync';
import { useBusy } from '@/ui/data/useBusy';
import { ErrorText } from '@/ui/form/ErrorText';
import { Field } from '@/ui/form/Field';
import { Text } from '@/ui/Text';

/** Asks a client whose stored name is not a full name to give one. */
export function ConviteNomeReal({ aoGuardar }: { aoGuardar?: () => void }) {
  const t = useTranslations('identidadeCliente');
  const raiz = useTranslations();
  const { user, role } = useAuth();
  const clienteId = role === 'cliente' && !SAMPLES ? user?.id : undefined;
  const guardado = useAsync(async () => (clienteId ? lerNome(clienteId) : null), [clienteId]);
  const [escrito, setEscrito] = useState<string | null>(null);
  const [erro, setErro] = useState<
    'identidadeCliente.nomeInvalido' | 'saude.erroGuardar' | 'comum.semResposta' | null
  >(null);
  const [busy, run] = useBusy();

  if (!clienteId || guardado.data === null) return null;
  // A name given elsewhere takes nothing away from under the fingers.
  if (escrito === null && nomeCompletoValido(guardado.data)) return null;
  const texto = escrito ?? guardado.data;

  const guardar = async () => {
    const nome = arrumarNome(texto);
    if (!nomeCompletoValido(nome)) return setErro('identidadeCliente.nomeInvalido');
    const desfecho = await mudarPerfil(clienteId, { full_name: nome });
    if (desfecho !== 'done') return setErro(textOfFailure(desfecho, 'saude.erroGuardar'));
    guardado.mutate(() => nome);
    setEscrito((agora) => (agora === escrito ? null : agora));
    aoGuardar?.();
  };

  return (
    <Card>
      <Text className="font-display text-lg">{t('nomeBannerTitulo')}</Text>
      <Text className="text-muted text-sm">{t('nomeBannerCorpo')}</Text>
      <Field
        aria-label={t('nomeCampo')}
        placeholder={t('nomeCampo')}
        autoCapitalize="words"
        autoComplete="name"
        value={texto}
        onChangeText={(novo) => {
          setEscrito(novo);
          setErro(null);
        }}
      />
      {erro ? (
        <ErrorText className="text-caption">{raiz(erro)}</ErrorText>
      ) : (
        <Text className="text-caption text-muted">{t('nomeAssim')}</Text>
      )}
      <Button calmo label={t('guardar')} loading={busy} onPress={() => run(guardar)} />
    </Card>
  );
}
