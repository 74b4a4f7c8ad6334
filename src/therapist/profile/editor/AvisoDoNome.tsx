/*
 * Shows a gold notice with one of two messages about the name, and a link that opens the site's
 * contacts page.
 */
import { useTranslations } from '@/core/i18n/useTranslations';
import { SITE } from '@/marketplace/links';
import { useOpenPage } from '@/ui/actions/useOpenPage';
import { Caixa } from '@/ui/Caixa';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';

/** Says that the name will not change, or did not, and whom to ask. */
export function AvisoDoNome({ texto }: { texto: 'nomeNaoFica' | 'nomeFicou' }) {
  // Not scoped to a group, because the message comes from massagistaPerfil and the link's label
  // from comum.
  const t = useTranslations();
  const openPage = useOpenPage();

  return (
    <Caixa tom="ouro" espaco="justo" respiro="nenhum">
      <Text role="alert" aria-live="polite" className="text-sm">
        {t(`massagistaPerfil.campos.${texto}`)}
      </Text>
      <TextLink arrow label={t('comum.ajuda.contactos')} onPress={() => openPage(`${SITE}/contactos`)} />
    </Caixa>
  );
}
