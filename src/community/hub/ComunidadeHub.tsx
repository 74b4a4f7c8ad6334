import { router, useLocalSearchParams } from 'expo-router';
import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useBackButton } from '@/ui/activity/useBackButton';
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
  const { aba } = useLocalSearchParams();
  const [visitadas, setVisitadas] = useState([aba]);
  // Whoever opens the hub anew, for a tab or for none, starts anew there.
  const historico = visitadas.at(-1) === aba ? visitadas : [aba];
  const { chave, Conteudo } = ABAS.find((uma) => uma.chave === aba) ?? ABAS[0];

  function irPara(novo: typeof historico) {
    setVisitadas(novo);
    router.setParams({ aba: novo.at(-1) });
  }

  useBackButton(() => irPara(historico.slice(0, -1)), historico.length > 1);

  return (
    <EcraComAbas
      titulo={t('kicker')}
      lema={t('titulo')}
      abas={ABAS.map((aba) => ({ chave: aba.chave, label: t(aba.rotulo) }))}
      activa={chave}
      aoEscolher={(nova) => nova !== chave && irPara([...historico, nova])}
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
