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
import type { MontraEmEdicao } from './montra';
import { PaginaPublica } from './PaginaPublica';
import { PreviaDoRascunho } from './PreviaDoRascunho';
import { SeccaoDaZona } from './SeccaoDaZona';
import { SeccaoDosServicos } from './SeccaoDosServicos';
import { SeccaoSobre } from './SeccaoSobre';
import { useRascunho } from './useRascunho';

const ESPERA_DO_SALTO_MS = 120;

export function MontraEditor({
  initial,
  ancoras,
}: {
  initial: MontraEmEdicao;
  ancoras: Ancoras<SecaoDaMontra>;
}) {
  const t = useTranslations('massagistaPerfil');
  const { to } = useLocalSearchParams<{ to?: SecaoDaMontra }>();
  const editor = useRascunho(initial);
  const fotos = useFotos(initial);
  const { campos, nomeGuardado } = editor.rascunho;

  useFocusEffect(
    // A new function would scroll again, so this one must change only with the destination.
    useCallback(() => {
      if (!to) return;
      return depoisDe(ESPERA_DO_SALTO_MS, () => ancoras.rolarAte(to, { folga: 8, animated: false }));
    }, [to, ancoras]),
  );

  return (
    <View className="gap-8">
      <View className="gap-4">
        <Text className="text-body text-muted">{t('intro')}</Text>
        <PreviaDoRascunho nome={nomeGuardado} avatar={fotos.avatar} campos={campos} />
        <CartaoDaFoto nome={nomeGuardado} fotos={fotos} />
        <PaginaPublica slug={initial.slug} discoverable={initial.discoverable} />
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
