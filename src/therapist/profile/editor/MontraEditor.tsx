/*
 * Lays out the whole profile editor: the preview, photo and public link on top, then the anchored
 * sections for the text, services, zone and gallery. One draft from useRascunho serves the preview
 * and the first three sections, and one set of photos from useFotos serves the preview, the photo
 * card and the gallery. Both hooks change the same montra through mudarMontra.
 */
import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { depoisDe } from '@/ui/activity/depoisDe';
import { Text } from '@/ui/Text';
import { type Ancoras, PontoDeAncora } from '../PontoDeAncora';
import { CartaoDaFoto } from '../photos/CartaoDaFoto';
import { EditorDaGaleria } from '../photos/EditorDaGaleria';
import { useFotos } from '../photos/useFotos';
import type { SecaoDaMontra } from '../rotas';
import type { MontraEmEdicao, MudarMontra } from './montra';
import { PaginaPublica } from './PaginaPublica';
import { PreviaDoRascunho } from './PreviaDoRascunho';
import { SeccaoDaZona } from './SeccaoDaZona';
import { SeccaoDosServicos } from './SeccaoDosServicos';
import { SeccaoSobre } from './SeccaoSobre';
import { useRascunho } from './useRascunho';

const ESPERA_DO_SALTO_MS = 120;

interface MontraEditorProps {
  montra: MontraEmEdicao;
  mudarMontra: MudarMontra;
  ancoras: Ancoras<SecaoDaMontra>;
}

export function MontraEditor({ montra, mudarMontra, ancoras }: MontraEditorProps) {
  const t = useTranslations('massagistaPerfil');
  const { to } = useLocalSearchParams<{ to?: SecaoDaMontra }>();
  const editor = useRascunho(montra, mudarMontra);
  const fotos = useFotos(montra, mudarMontra);
  // campos holds what is being typed and guardados what is saved. The preview takes its name from
  // guardados and the rest from campos, so the two can differ while editing.
  const { campos, guardados } = editor.rascunho;

  // Scrolls to the section named in the route each time the screen gains focus, as long as the
  // route still names one.
  useFocusEffect(
    // A new function would scroll again, so this one must change only with the destination.
    useCallback(() => {
      if (!to) return;
      // The returned value is the cleanup, run when the screen loses focus or the destination
      // changes. ancoras is a dependency as well, so it must stay the same object between renders.
      return depoisDe(ESPERA_DO_SALTO_MS, () => ancoras.rolarAte(to, { folga: 8, animated: false }));
    }, [to, ancoras]),
  );

  return (
    <View className="gap-8">
      <View className="gap-4">
        <Text className="text-body text-muted">{t('intro')}</Text>
        <PreviaDoRascunho nome={guardados.name} avatar={fotos.avatar} campos={campos} />
        <CartaoDaFoto nome={guardados.name} fotos={fotos} />
        <PaginaPublica slug={montra.slug} foraDaProcura={montra.foraDaProcura} />
      </View>
      <PontoDeAncora ancoras={ancoras} nome="sobre">
        <SeccaoSobre editor={editor} />
      </PontoDeAncora>
      <PontoDeAncora ancoras={ancoras} nome="servicos">
        <SeccaoDosServicos editor={editor} />
      </PontoDeAncora>
      <PontoDeAncora ancoras={ancoras} nome="zona">
        <SeccaoDaZona editor={editor} />
      </PontoDeAncora>
      <PontoDeAncora ancoras={ancoras} nome="galeria">
        <EditorDaGaleria fotos={fotos} />
      </PontoDeAncora>
    </View>
  );
}
