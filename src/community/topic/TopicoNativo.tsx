import { useLocalSearchParams } from 'expo-router';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { areaPessoal } from '@/therapist/profile/rotas';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { BareScreen } from '@/ui/screen/BareScreen';
import { TopBar } from '@/ui/screen/TopBar';
import { BotaoDeEntrar, PrecisaDeVerificacao } from '../kit/Avisos';
import { lerTopico } from './api';
import { CaixaDeResposta } from './CaixaDeResposta';
import { ListaDeRespostas } from './ListaDeRespostas';

export function TopicoNativo() {
  const t = useTranslations('comunidade');
  const { id } = useLocalSearchParams<{ id: string }>();
  const userId = useAuth().user?.id;
  const estado = useAsync((again) => lerTopico(id, userId, again), [id, userId]);

  if (!estado.loading && !estado.error && !estado.data) {
    return (
      <BareScreen>
        <TopBar title={t('perguntas.voltar')} />
        <EmptyHint icon="conversa" title={t('erros.perguntaNaoExiste')} />
      </BareScreen>
    );
  }

  const emVezDaCaixa = userId ? (
    <PrecisaDeVerificacao texto={t('erros.soVerificados')} destino={areaPessoal('kyc')} />
  ) : (
    <BotaoDeEntrar voltarA={`/comunidade/perguntas/${id}`} />
  );

  return (
    <BareScreen>
      <TopBar title={t('perguntas.voltar')} />
      {whenLoaded(estado, (dados) => (
        <ListaDeRespostas dados={dados} estado={estado}>
          {dados.podeResponder && <CaixaDeResposta topicoId={id} aoResponder={estado.revalidate} />}
          {dados.podeResponder === false && emVezDaCaixa}
        </ListaDeRespostas>
      ))}
    </BareScreen>
  );
}
