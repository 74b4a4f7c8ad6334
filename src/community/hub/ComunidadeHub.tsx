import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { type ComponentRef, useCallback, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { onBackButton } from '@/platform/backButton';
import { RESPIRO_INFERIOR } from '@/ui/theme/scales';
import { AbaArtigos } from '../articles/AbaArtigos';
import { AbaForum } from '../forum/AbaForum';
import { CorpoNovidades } from '../news/CorpoNovidades';
import { AbaPulso } from '../pulso/AbaPulso';
import { EcraComAbas } from './EcraComAbas';

const ABAS = [
  { chave: 'pulso', rotulo: 'abas.pulso', Conteudo: AbaPulso },
  { chave: 'forum', rotulo: 'abas.forum', Conteudo: AbaForum },
  { chave: 'artigos', rotulo: 'abas.artigos', Conteudo: AbaArtigos },
  { chave: 'novidades', rotulo: 'hub.novidades', Conteudo: AbaNovidades },
] as const;

export function ComunidadeHub() {
  const t = useTranslations('comunidade');
  const [historico, setHistorico] = useState([useLocalSearchParams().aba]);
  const { chave, Conteudo } = ABAS.find((aba) => aba.chave === historico.at(-1)) ?? ABAS[0];
  const podeRecuar = historico.length > 1;

  // The phone's back button walks back through the tabs visited before it leaves the screen.
  useFocusEffect(
    useCallback(() => {
      if (podeRecuar) return onBackButton(() => setHistorico((antes) => antes.slice(0, -1)));
    }, [podeRecuar]),
  );

  return (
    <EcraComAbas
      titulo={t('kicker')}
      lema={t('titulo')}
      abas={ABAS.map((aba) => ({ chave: aba.chave, label: t(aba.rotulo) }))}
      activa={chave}
      aoEscolher={(nova) => nova !== chave && setHistorico([...historico, nova])}
    >
      <Conteudo />
    </EcraComAbas>
  );
}

function AbaNovidades() {
  const rolo = useRef<ComponentRef<typeof ScrollView>>(null);

  return (
    <ScrollView
      ref={rolo}
      showsVerticalScrollIndicator={false}
      contentContainerClassName={`px-5 pt-1 ${RESPIRO_INFERIOR}`}
    >
      <CorpoNovidades aoMudarDePagina={() => rolo.current?.scrollTo({ y: 0, animated: true })} />
    </ScrollView>
  );
}
