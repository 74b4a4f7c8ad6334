import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { BETA_ABERTA } from '@/core/release/beta';
import { lerPasseAberto } from '@/pass/api';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useAsync } from '@/ui/data/useAsync';
import { NavCard } from '@/ui/NavCard';
import { Screen } from '@/ui/screen/Screen';
import { AccountActions } from './AccountActions';
import { GrupoAjuda } from './GrupoAjuda';
import { TornarMassagista } from './TornarMassagista';

export function ClienteMais() {
  const t = useTranslations('clienteHome');
  const tGeral = useTranslations();
  const passeAberto = useAsync(lerPasseAberto);

  return (
    <Screen barraFlutuante>
      <BrandHeader />
      <View className="gap-3">
        <NavCard
          icon="conversa"
          title={t('comunidadeCard.title')}
          subtitle={t('comunidadeCard.body')}
          href="/comunidade"
        />
        <NavCard icon="pessoa" title={t('contaCard.title')} subtitle={t('contaCard.body')} href="/conta" />
        {passeAberto.data && (
          <NavCard
            icon="medalha"
            title={tGeral('passe.titulo')}
            subtitle={tGeral('passe.cliente.entrada')}
            href="/cliente/caminho"
          />
        )}
        <NavCard icon="saude" title={t('saudeLink')} href="/cliente/saude" />
        <NavCard
          icon="coracao"
          title={t('guardados.title')}
          subtitle={t('guardados.body')}
          href="/cliente/guardados"
        />
        <NavCard icon="relampago" title={t('relampago')} href="/cliente/relampago" />
        {BETA_ABERTA && (
          <NavCard icon="pulso" title={tGeral('beta.titulo')} subtitle={tGeral('beta.botao')} href="/beta" />
        )}
      </View>
      <GrupoAjuda />
      <TornarMassagista />
      <AccountActions />
    </Screen>
  );
}
