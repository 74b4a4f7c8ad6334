import { useEffect, useRef } from 'react';
import { FlatList } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { EmotesBarra } from '../emotes/EmotesBarra';
import { autorDaBolha } from '../kit/autorDaBolha';
import { Bolha } from '../kit/Bolha';
import type { PulsoMensagemPublica } from '../records';

type Props = { mensagens: PulsoMensagemPublica[]; podeReagir: boolean };

/** Takes the newest first, and draws it at the bottom. One's own new message scrolls there. */
export function ListaDeMensagens({ mensagens, podeReagir }: Props) {
  const t = useTranslations('comunidade.pulso');
  const lista = useRef<FlatList>(null);

  const minhaUltima = mensagens.find((mensagem) => mensagem.sou_o_autor)?.id;
  useEffect(() => {
    if (minhaUltima) lista.current?.scrollToOffset({ offset: 0, animated: false });
  }, [minhaUltima]);

  if (mensagens.length === 0)
    return <EmptyHint icon="conversa" title={t('vazioTitulo')} body={t('vazioCorpo')} />;

  return (
    <FlatList
      ref={lista}
      inverted
      data={mensagens}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <Mensagem mensagem={item} podeReagir={podeReagir} />}
      initialNumToRender={12}
      windowSize={9}
      removeClippedSubviews
      keyboardShouldPersistTaps="handled"
      contentContainerClassName="gap-3.5 py-3 ps-3.5 pe-5"
    />
  );
}

function Mensagem({ mensagem, podeReagir }: { mensagem: PulsoMensagemPublica; podeReagir: boolean }) {
  return (
    <Bolha {...autorDaBolha(mensagem, mensagem.sou_o_autor)} corpo={mensagem.corpo}>
      <EmotesBarra
        alvoTipo="mensagem"
        alvoId={mensagem.id}
        reacoes={mensagem.reacoes}
        minhas={mensagem.minhas_reacoes}
        podeReagir={podeReagir}
      />
    </Bolha>
  );
}
