/*
 * Draws the certificates part of the profile: a card for each type in view, a toggle for the types
 * put away, and a hint for a document that fits none of them. ordenarCartoes splits the types into
 * the two lists, and both are drawn by the same cartao function with the handlers from
 * useDocumentos. The hint's link scrolls to the formacao card through the area's shared anchors
 * and lights it up for a moment.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { CertType } from '@/rules/certificates/selos';
import { depoisDe } from '@/ui/activity/depoisDe';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { PontoDeAncora } from '../PontoDeAncora';
import type { EstadoDaAreaPessoal } from '../personalArea/useAreaPessoal';
import { PARA_BAIXO, PARA_CIMA } from '../sinais';
import { CartaoDoCertificado } from './CartaoDoCertificado';
import { type Certificados, ordenarCartoes } from './certificados';
import { useDocumentos } from './useDocumentos';

/** Where a document that fits no type should go. */
const MAIS_PROXIMO = 'formacao';
const DESTAQUE_MS = 2500;

export function SeccaoDosCertificados({
  area,
  certificados,
}: {
  area: EstadoDaAreaPessoal;
  certificados: Certificados;
}) {
  const t = useTranslations('massagistaCert');
  const tArea = useTranslations('areaPessoalNativa');
  const { tokens } = useTheme();
  const { enviar, abrir } = useDocumentos(area);
  const [aberto, setAberto] = useState(false);
  const [destacado, setDestacado] = useState<CertType | null>(null);
  // With nothing verified or under review, recolhidos is empty: there is no toggle, and the hint
  // shows at once. With only dgert pending, its card stays in view and the other four wait behind
  // the toggle.
  const { temDocumento, aVista, recolhidos } = ordenarCartoes(certificados);
  const tipo = t(`types.${MAIS_PROXIMO}.label`);

  useEffect(() => {
    if (!destacado) return;
    // Whatever depoisDe returns becomes the effect's cleanup. Pressing the link again while the
    // card is lit sets the same value, so the effect does not run again and the first timer still
    // ends it.
    return depoisDe(DESTAQUE_MS, () => setDestacado(null));
  }, [destacado]);

  // The link is drawn only while no type is hidden, so the formacao card is on screen and its
  // anchor can be reached.
  function irParaOMaisProximo() {
    area.ancoras.rolarAte(MAIS_PROXIMO);
    setDestacado(MAIS_PROXIMO);
  }

  // Two names must agree with other code: the anchor's nome is what rolarAte looks for, and the
  // cert- key is the one that enviar marks as busy.
  const cartao = (type: CertType) => (
    <PontoDeAncora key={type} ancoras={area.ancoras} nome={type}>
      <CartaoDoCertificado
        type={type}
        certificados={certificados}
        aEnviar={area.ocupado.has(`cert-${type}`)}
        destacado={destacado === type}
        onEnviar={enviar}
        onAbrir={abrir}
      />
    </PontoDeAncora>
  );

  return (
    <PontoDeAncora ancoras={area.ancoras} nome="certificados">
      <SectionTitle hint={t(temDocumento ? 'introComDocumento' : 'intro')}>
        {tArea('certTitulo')}
      </SectionTitle>
      {aVista.map(cartao)}
      {recolhidos.length > 0 && (
        <Pressable
          aria-expanded={aberto}
          escala={0.99}
          onPress={() => setAberto(!aberto)}
          className="min-h-12 flex-row items-center gap-3 rounded-2xl border border-line-input border-dashed px-4"
        >
          <Text className="flex-1 font-semibold text-primary-ink text-sm">{t('juntarOutro')}</Text>
          <Icon def={aberto ? PARA_CIMA : PARA_BAIXO} size={18} color={tokens.primaryInk} />
        </Pressable>
      )}
      {aberto && recolhidos.map(cartao)}
      {(aberto || recolhidos.length === 0) && (
        <View>
          <Text className="text-muted text-sm">{t('naoEncaixa', { tipo })}</Text>
          <TextLink label={t('irPara', { tipo })} onPress={irParaOMaisProximo} />
        </View>
      )}
    </PontoDeAncora>
  );
}
