import { useEffect, useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { type Failure, textOfFailure } from '@/core/backend/outcome';
import { recover } from '@/core/failures';
import { useTranslations } from '@/core/i18n/useTranslations';
import { PREVIEW_TERMOS, settings } from '@/core/settings';
import { useOpenPage } from '@/ui/actions/useOpenPage';
import { Button } from '@/ui/Button';
import { useBusy } from '@/ui/data/useBusy';
import { CheckboxRow } from '@/ui/form/CheckboxRow';
import { ErrorText } from '@/ui/form/ErrorText';
import { Text } from '@/ui/Text';
import { CAMADA } from '../camadas';
import { FolhaDeAviso } from '../FolhaDeAviso';
import { aceitarTermos, temTermosPorAceitar } from './api';

/** Stops an account older than the current terms until it has accepted them. */
export function TermosNovos() {
  const { user } = useAuth();
  // Keyed, so that neither an answer nor a ticked box passes from one account to the next.
  return <TermosDaConta key={user?.id} userId={user?.id} />;
}

function TermosDaConta({ userId }: { userId: string | undefined }) {
  const t = useTranslations('termosNovos');
  const raiz = useTranslations();
  const { role } = useAuth();
  const openPage = useOpenPage();
  const [porAceitar, setPorAceitar] = useState(PREVIEW_TERMOS);
  const [marcada, setMarcada] = useState(false);
  const [falha, setFalha] = useState<Failure | null>(null);
  const [busy, run] = useBusy();

  useEffect(() => {
    if (!userId || PREVIEW_TERMOS) return;
    // A failed read locks nobody out: the next start asks again.
    temTermosPorAceitar(userId).then(setPorAceitar, recover('termos'));
  }, [userId]);

  async function aceitar() {
    setFalha(null);
    const desfecho = await aceitarTermos();
    if (desfecho === 'done') setPorAceitar(false);
    else setFalha(desfecho);
  }

  if (!porAceitar) return null;

  return (
    <FolhaDeAviso icone="escudo" titulo={t('titulo')} camada={CAMADA.termos} veu={0.5}>
      <Text className="text-body text-muted">
        {t.rich('texto', {
          termos: (texto) => (
            <Text
              role="link"
              onPress={() => openPage(`${settings.webOrigin}/termos`)}
              className="font-medium text-primary underline"
            >
              {texto}
            </Text>
          ),
        })}
      </Text>
      {role === 'massagista' && <Text className="text-body text-muted">{t('massagista')}</Text>}
      <CheckboxRow label={t('caixa')} checked={marcada} onChange={setMarcada} />
      <ErrorText>{falha && raiz(textOfFailure(falha, 'termosNovos.erro'))}</ErrorText>
      <Button label={t('continuar')} disabled={!marcada} loading={busy} onPress={() => run(aceitar)} />
    </FolhaDeAviso>
  );
}
