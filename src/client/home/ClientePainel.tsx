import { AvisoSemNotificacoes } from '@/client/notices/AvisoSemNotificacoes';
import { CartaoBeta } from '@/client/notices/CartaoBeta';
import { ConviteNomeReal } from '@/client/notices/ConviteNomeReal';
import { lerLembretes } from '@/client/reminders/api';
import { ConviteLembretes } from '@/client/reminders/ConviteLembretes';
import { useAuth } from '@/core/auth/AuthProvider';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { BETA_ABERTA } from '@/core/release/beta';
import { PREVIEW_CONVITE } from '@/core/settings';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useAsync } from '@/ui/data/useAsync';
import { Reveal } from '@/ui/motion/Reveal';
import { SectionTitle } from '@/ui/SectionTitle';
import { Screen } from '@/ui/screen/Screen';
import { TextLink } from '@/ui/TextLink';
import { lerPainel } from './api';
import { CaixaDaProcura } from './CaixaDaProcura';
import { CartaoDaProxima } from './CartaoDaProxima';
import { HeroDoCliente } from './HeroDoCliente';
import { LinhaDeAtencao } from './LinhaDeAtencao';
import { PathCard } from './PathCard';
import { TiposDeMassagem } from './TiposDeMassagem';
import { VoltaAMarcar } from './VoltaAMarcar';

export function ClientePainel() {
  const t = useTranslations('clienteHome');
  const { isRtl } = useLocaleControl();
  const { user, role } = useAuth();
  const painel = useAsync((again) => lerPainel(user?.id, again), [user?.id]);
  const lembretes = useAsync(async () => user && lerLembretes(), [user?.id]);

  const dados = painel.data;
  const recentes = dados?.recentes ?? [];
  const convidaParaLembretes = PREVIEW_CONVITE || (recentes.length > 0 && lembretes.data?.cliente === false);

  return (
    <Screen barraFlutuante aoRefrescar={painel.refresh} aRefrescar={painel.refreshing}>
      <BrandHeader />
      {role === 'massagista' && (
        <TextLink
          label={`${isRtl ? '→' : '←'} ${t('voltarMassagista')}`}
          href="/massagista"
          className="-my-3"
        />
      )}
      <Reveal>
        <HeroDoCliente dados={dados} />
      </Reveal>
      {dados && dados.porPagar + dados.porAvaliar > 0 && (
        <Reveal delay={40}>
          <LinhaDeAtencao porPagar={dados.porPagar} porAvaliar={dados.porAvaliar} />
        </Reveal>
      )}
      {dados?.proxima && (
        <Reveal delay={55}>
          <CartaoDaProxima proxima={dados.proxima} />
        </Reveal>
      )}
      <Reveal delay={60}>
        <CaixaDaProcura />
      </Reveal>
      <ConviteNomeReal aoGuardar={painel.revalidate} />
      {BETA_ABERTA && <CartaoBeta />}
      <AvisoSemNotificacoes papel="cliente" />
      {convidaParaLembretes && <ConviteLembretes />}
      {recentes.length > 0 && (
        <Reveal delay={90}>
          <VoltaAMarcar recentes={recentes} />
        </Reveal>
      )}
      <Reveal delay={70}>
        <SectionTitle variant="overline">{t('caminhos.titulo')}</SectionTitle>
      </Reveal>
      <Reveal delay={110}>
        <PathCard caminho="marcacao" />
      </Reveal>
      <Reveal delay={150}>
        <PathCard caminho="relampago" />
      </Reveal>
      <Reveal delay={190}>
        <SectionTitle variant="overline">{t('exploraTipo')}</SectionTitle>
      </Reveal>
      <Reveal delay={220}>
        <TiposDeMassagem />
      </Reveal>
    </Screen>
  );
}
