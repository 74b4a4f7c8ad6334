import { router } from 'expo-router';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SITE } from '@/marketplace/links';
import { useOpenPage } from '@/ui/actions/useOpenPage';
import { Grupo } from './Grupo';
import { ListaDeLigacoes } from './ListaDeLigacoes';

export function GrupoAjuda() {
  const t = useTranslations();
  const openPage = useOpenPage();

  return (
    <Grupo titulo={t('comum.ajuda.titulo')}>
      <ListaDeLigacoes
        itens={[
          { rotulo: t('comum.ajuda.contactos'), aoTocar: () => openPage(`${SITE}/contactos`) },
          { rotulo: t('home.footer.terms'), aoTocar: () => openPage(`${SITE}/termos`) },
          { rotulo: t('home.footer.privacy'), aoTocar: () => openPage(`${SITE}/privacidade`) },
          { rotulo: t('home.footer.accessibility'), aoTocar: () => router.push('/acessibilidade') },
        ]}
      />
    </Grupo>
  );
}
