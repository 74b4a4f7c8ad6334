import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { ChipRail } from '@/ui/form/ChipRail';
import { SCREEN_GUTTER } from '@/ui/screen/recuo';
import { Text } from '@/ui/Text';
import { Convite } from '../kit/Convite';
import { ListaDeCartoes } from '../kit/ListaDeCartoes';
import { Pilula } from '../kit/Pilula';
import { lerFeed, lerSondagem } from './api';
import { CartaoPergunta } from './CartaoPergunta';
import { type FiltrosDoForum, filtrar, mentorDoMes } from './feed';
import { Sondagem } from './Sondagem';

export function AbaForum() {
  const t = useTranslations('comunidade');
  const [canal, setCanal] = useState<FiltrosDoForum['canal']>('todos');
  const [respostas, setRespostas] = useState<FiltrosDoForum['respostas']>('todas');
  const profissional = canal === 'profissional';
  const estado = useAsync(lerFeed);
  const { data: sondagem } = useAsync(
    () => lerSondagem(profissional ? 'profissional' : 'aberta'),
    [profissional],
  );
  const mentor = mentorDoMes(estado.data ?? []);

  const cabecalho = (
    <View className="gap-3">
      <Convite icone="conversa" texto={t('perguntas.nova')} href="/comunidade/perguntas/nova" />
      {sondagem && <Sondagem key={sondagem.id} sondagem={sondagem} />}
      <ChipRail gutter={SCREEN_GUTTER}>
        <Pilula
          rotulo={t('perguntas.todosCanais')}
          activa={!profissional}
          aoTocar={() => setCanal('todos')}
        />
        <Pilula
          rotulo={t('perguntas.canalProfissional')}
          activa={profissional}
          aoTocar={() => setCanal('profissional')}
        />
        <View className="h-5 w-px bg-line-input/45" />
        {(['todas', 'semResposta'] as const).map((filtro) => (
          <Pilula
            key={filtro}
            rotulo={t(`filtros.${filtro}`)}
            activa={respostas === filtro}
            aoTocar={() => setRespostas(filtro)}
          />
        ))}
      </ChipRail>
      {profissional && <Text className="text-caption text-muted">{t('perguntas.regraProfissional')}</Text>}
    </View>
  );

  return whenLoaded(estado, (itens) => (
    <ListaDeCartoes
      estado={estado}
      data={filtrar(itens, { canal, respostas })}
      initialNumToRender={6}
      renderItem={({ item }) => (
        <CartaoPergunta item={item} selo={profissional} mentor={item.id === mentor} />
      )}
      ListHeaderComponent={cabecalho}
      ListEmptyComponent={
        <EmptyHint
          icon={profissional ? 'escudo' : 'conversa'}
          title={t(respostas === 'semResposta' ? 'perguntas.vazioRespondidas' : 'perguntas.vazio')}
          body={t(profissional ? 'perguntas.regraProfissional' : 'perguntas.vazioDica')}
        />
      }
    />
  ));
}
