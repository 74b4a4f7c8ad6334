import { AccountActions } from '@/client/more/AccountActions';
import { eAdmin } from '@/client/more/api';
import { Grupo } from '@/client/more/Grupo';
import { GrupoAjuda } from '@/client/more/GrupoAjuda';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { BETA_ABERTA } from '@/core/release/beta';
import { useSentinela } from '@/messaging/flash/watch/useSentinela';
import { useTextoDaSentinela } from '@/messaging/flash/watch/useTextoDaSentinela';
import { lerPasseAberto } from '@/pass/api';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useAsync } from '@/ui/data/useAsync';
import { NavCard } from '@/ui/NavCard';
import { Screen } from '@/ui/screen/Screen';

/** The state of the flash watch in one line. */
function useLinhaDaSentinela(): string {
  const t = useTranslations('massagistaHome.sentinel');
  const textoDaSentinela = useTextoDaSentinela();
  const { carregada, sentinela, falta } = useSentinela();

  if (!carregada) return t('title');
  if (sentinela.estado === 'ligada') return falta ? textoDaSentinela(sentinela.ateMs, falta) : t('title');
  return sentinela.estado === 'expirou' ? t('descStale') : `${t('title')} · ${t('off')}`;
}

/** Every area of a therapist's account that has no tab. */
export function MassagistaMais() {
  const t = useTranslations('massagistaHome');
  const geral = useTranslations();
  const userId = useAuth().user?.id;
  const admin = useAsync(() => eAdmin(userId), [userId]).data;
  const passeAberto = useAsync(lerPasseAberto, [userId]).data;
  const sentinela = useLinhaDaSentinela();

  return (
    <Screen barraFlutuante>
      <BrandHeader />
      <Grupo titulo={t('mais.grupos.trabalho')}>
        <NavCard
          icon="bussola"
          title={t('gestao.titulo')}
          subtitle={t('gestao.corpo')}
          href="/massagista/gestao"
        />
        <NavCard
          icon="relampago"
          title={geral('massagistaRelampago.title')}
          subtitle={sentinela}
          href="/massagista/relampago"
        />
        <NavCard
          icon="calendario"
          title={t('disponibilidade.title')}
          subtitle={t('mais.disponibilidade')}
          href="/massagista/disponibilidade"
        />
        {admin && <NavCard icon="escudo" title={t('nav.admin')} subtitle={t('mais.admin')} href="/admin" />}
      </Grupo>
      <Grupo titulo={t('mais.grupos.crescer')}>
        <NavCard
          icon="medalha"
          title={geral(passeAberto ? 'passe.titulo' : 'milestones.titulo')}
          subtitle={t('mais.caminho')}
          href={passeAberto ? '/massagista/caminho' : '/massagista/marcos'}
        />
        <NavCard
          icon="conversa"
          title={t('comunidadeCard.title')}
          subtitle={t('comunidadeCard.body')}
          href="/comunidade"
        />
      </Grupo>
      <Grupo titulo={t('mais.grupos.conta')}>
        <NavCard
          icon="identidade"
          title={geral('massagistaAreaPessoal.kicker')}
          subtitle={t('mais.areaPessoal')}
          href="/massagista/area-pessoal"
        />
        <NavCard
          icon="grafico"
          title={t('fiscalidade.title')}
          subtitle={t('fiscalidade.body')}
          href="/massagista/fiscalidade"
        />
        <NavCard icon="pessoa" title={t('contaCard.title')} subtitle={t('contaCard.body')} href="/conta" />
      </Grupo>
      <GrupoAjuda />
      <NavCard
        icon="procurar"
        title={t('nav.modoCliente')}
        subtitle={t('mais.modoCliente', {
          voltar: geral('clienteHome.voltarMassagista'),
          inicio: geral('tabs.inicio'),
        })}
        href="/cliente"
      />
      {BETA_ABERTA && (
        <NavCard icon="pulso" title={geral('beta.titulo')} subtitle={geral('beta.botao')} href="/beta" />
      )}
      <AccountActions />
    </Screen>
  );
}
