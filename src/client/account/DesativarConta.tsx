import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { hapticSelection, hapticWarning } from '@/platform/haptics';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { useBusy } from '@/ui/data/useBusy';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { pausarConta } from './api';
import { Nota } from './Nota';

interface DesativarContaProps {
  desativada: boolean;
  /** Once the account is `desativada`, or no longer. */
  aoMudar: (desativada: boolean) => void;
}

export function DesativarConta({ desativada, aoMudar }: DesativarContaProps) {
  const t = useTranslations('conta');
  const tComum = useTranslations('comum');
  const [busy, run] = useBusy();
  const intencaoDe = useIntentions();

  async function alternar() {
    const reply = await pausarConta(intencaoDe('conta', String(!desativada)), !desativada);
    if (reply.ok) aoMudar(!desativada);
    else showAlert(reply.error ? t('eliminar.erro') : tComum('semResposta'));
  }

  async function desativar() {
    hapticWarning();
    const confirmado = await confirmAlert({
      title: t('desativar.titulo'),
      message: t('desativar.confirmar'),
      cancel: tComum('cancelar'),
      confirm: t('desativar.botao'),
      destructive: true,
    });
    if (confirmado) await run(alternar);
  }

  async function reativar() {
    hapticSelection();
    await run(alternar);
  }

  return (
    <Card>
      <SectionTitle>{t('desativar.titulo')}</SectionTitle>
      {desativada ? (
        <Nota tom="ouro">{t('desativar.estadoOff')}</Nota>
      ) : (
        <Text className="text-muted text-sm">{t('desativar.explica')}</Text>
      )}
      <Button
        variant="secondary"
        tato={desativada ? 'forte' : undefined}
        label={t(desativada ? 'desativar.reativar' : 'desativar.botao')}
        loading={busy}
        onPress={desativada ? reativar : desativar}
      />
    </Card>
  );
}
