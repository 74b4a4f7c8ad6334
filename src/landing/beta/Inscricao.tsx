/*
 * Shows one of three states of the beta registration, all fed by the state object the caller
 * passes in. An invited or signed-up user gets a card with the store link and a way out; anyone
 * else gets the address form. Nothing is stored here: typing, joining and leaving go back through
 * that object, which also supplies the busy flag and the error text.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { BETA_LINK_ADESAO } from '@/core/release/beta';
import { openUrl } from '@/platform/linking';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { ErrorText } from '@/ui/form/ErrorText';
import { TextField } from '@/ui/form/TextField';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { dominioDe, eContaGoogleObvia } from './contaGoogle';
import type { EstadoDaBeta } from './useBeta';

const abrirAdesao = () => openUrl(BETA_LINK_ADESAO);

/** Where the user stands: invited, signed up, or before the form. */
export function Inscricao({ beta }: { beta: EstadoDaBeta }) {
  const t = useTranslations('beta');
  const { inscricao } = beta;
  // A registration that is null or still loading also lands on the form. Past this line at least
  // one flag is true, and convidado is tested first below, so a user with both flags sees the
  // invitation.
  if (!inscricao?.convidado && !inscricao?.inscrito) return <Formulario beta={beta} />;
  // The translated sentences take a string, so a missing address becomes an empty one.
  const email = inscricao.googleEmail ?? '';

  return (
    <Card>
      {inscricao.convidado ? (
        <>
          <Text className="text-body">{t('convidado', { email })}</Text>
          <Button label="Google Play" onPress={abrirAdesao} />
        </>
      ) : (
        <>
          <Text className="font-display text-xl">{`✓ ${t('sucessoTitulo')}`}</Text>
          <Text className="text-muted text-sm">{t('jaInscrito', { email })}</Text>
          <Text className="font-semibold text-body">{t('passos')}</Text>
          <Text className="text-sm">{`2. ${t('passo2')}`}</Text>
          <Button variant="secondary" label={t('naLoja')} onPress={abrirAdesao} />
        </>
      )}
      <Button variant="ghost" label={t('sair')} loading={beta.busy} onPress={beta.sair} />
      <ErrorText>{beta.erro}</ErrorText>
    </Card>
  );
}

function Formulario({ beta: { endereco, setEndereco, erro, busy, juntar } }: { beta: EstadoDaBeta }) {
  const t = useTranslations('beta');
  const { tokens } = useTheme();
  const dominio = dominioDe(endereco);

  // The warning is advice and doesn't block the button, since other domains can belong to Google
  // accounts too. Blank input does: an address of spaces trims to '' and disables it.
  return (
    <View className="gap-3">
      <TextField
        label={t('campoEmail')}
        placeholder="nome@gmail.com"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        value={endereco}
        onChangeText={setEndereco}
      />
      {dominio !== '' && !eContaGoogleObvia(endereco) && (
        <View className="flex-row gap-2">
          <Icon name="aviso" size={16} color={tokens.muted} />
          <Text className="flex-1 text-caption text-muted">{t('avisoNaoGoogle', { dominio })}</Text>
        </View>
      )}
      <ErrorText>{erro}</ErrorText>
      <Button label={t('botao')} loading={busy} disabled={!endereco.trim()} onPress={juntar} />
    </View>
  );
}
