import { type Href, router } from 'expo-router';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { loginCom } from '@/core/navigation/destinos';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { ErrorText } from '@/ui/form/ErrorText';
import { Text } from '@/ui/Text';
import { NAO_DEU } from '../requests';

/** A refusal, by the full catalogue key that the server gave. */
export function CaixaDeErro({ erro }: { erro: string | null }) {
  const t = useTranslations();
  if (!erro) return null;

  return (
    <Caixa tom="perigo" espaco="justo">
      <ErrorText>{t.or(erro, NAO_DEU)}</ErrorText>
    </Caixa>
  );
}

export function BotaoDeEntrar({ voltarA }: { voltarA: string }) {
  const t = useTranslations('comunidade');
  return (
    <Button
      variant="secondary"
      label={t('perguntas.entraParaResponder')}
      onPress={() => router.push(loginCom(voltarA))}
    />
  );
}

export function PrecisaDeSessao({ voltarA }: { voltarA: string }) {
  const t = useTranslations('comunidade');

  return (
    <Card>
      <Text className="text-body">{t('erros.precisaSessao')}</Text>
      <BotaoDeEntrar voltarA={voltarA} />
    </Card>
  );
}

/** Only a therapist can be verified, so nobody else is led there. */
export function PrecisaDeVerificacao({ texto, destino }: { texto: string; destino: Href }) {
  const t = useTranslations('comunidade');
  const { role } = useAuth();

  return (
    <Card>
      <Text className="text-body">{texto}</Text>
      {role === 'massagista' && (
        <Button variant="secondary" label={t('perguntas.verificarme')} onPress={() => router.push(destino)} />
      )}
    </Card>
  );
}
