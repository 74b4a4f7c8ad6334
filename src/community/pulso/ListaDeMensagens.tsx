/*
 * Draws a room's messages with the oldest on top, each in a bubble with its reactions below.
 * Messages pass through unchanged except for their order and the number of lines in their text.
 * Scrolling and spoken announcements are left to HistoryList, which is told here what to say and
 * which message is the user's latest.
 */
import { useTranslations } from '@/core/i18n/useTranslations';
import { comPoucasLinhas } from '@/rules/text/comPoucasLinhas';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { HistoryList } from '@/ui/screen/HistoryList';
import { EmotesBarra } from '../emotes/EmotesBarra';
import { autorDaBolha } from '../kit/autorDaBolha';
import { Bolha } from '../kit/Bolha';
import type { PulsoMensagemPublica } from '../records';

type Props = { mensagens: PulsoMensagemPublica[]; podeReagir: boolean };

/** Takes the newest first, and draws it at the bottom. One's own new message scrolls there. */
export function ListaDeMensagens({ mensagens, podeReagir }: Props) {
  const t = useTranslations('comunidade');

  if (mensagens.length === 0)
    return <EmptyHint icon="conversa" title={t('pulso.vazioTitulo')} body={t('pulso.vazioCorpo')} />;

  // The copy matters: reverse works in place and would turn round the caller's array. Ids 9, 8, 7
  // are drawn as 7, 8, 9. Since the original is newest first, find gives the user's latest
  // message, or undefined if there is none. One's own messages have no announcement, and a
  // nameless author is read as somebody.
  return (
    <HistoryList
      rows={[...mensagens].reverse()}
      renderRow={(mensagem) => <Mensagem key={mensagem.id} mensagem={mensagem} podeReagir={podeReagir} />}
      announcementOf={({ sou_o_autor, autor_nome, corpo }) =>
        sou_o_autor ? null : `${autor_nome || t('comentarios.alguem')}: ${corpo}`
      }
      endsWith={mensagens.find(({ sou_o_autor }) => sou_o_autor)?.id}
      className="gap-3.5 py-3 ps-3.5 pe-5"
    />
  );
}

function Mensagem({ mensagem, podeReagir }: { mensagem: PulsoMensagemPublica; podeReagir: boolean }) {
  return (
    <Bolha
      {...autorDaBolha(mensagem, mensagem.sou_o_autor)}
      corpo={comPoucasLinhas(mensagem.corpo, 'mensagem')}
    >
      <EmotesBarra
        alvoTipo="mensagem"
        alvoId={mensagem.id}
        autor={mensagem.autor_nome}
        reacoes={mensagem.reacoes}
        minhas={mensagem.minhas_reacoes}
        podeReagir={podeReagir}
      />
    </Bolha>
  );
}
