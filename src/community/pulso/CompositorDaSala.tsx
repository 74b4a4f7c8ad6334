/*
 * Lets the user write to a room, and explains what happened when a message isn't accepted. A send
 * goes through enviar, which clears the field, reloads the list or keeps a refusal, according to
 * the reply. A refusal with an error code gets its own title and body, and one without a code is
 * treated as no answer at all.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { type PulsoSala, SALAS_ABERTAS } from '@/rules/community/salas';
import { Caixa } from '@/ui/Caixa';
import { useBusy } from '@/ui/data/useBusy';
import { CheckboxRow } from '@/ui/form/CheckboxRow';
import { useTextoPorEnviar } from '@/ui/form/useTextoPorEnviar';
import { Text } from '@/ui/Text';
import { CaixaDeErro } from '../kit/Avisos';
import { CaixaComentario } from '../kit/CaixaComentario';
import { SEM_RESPOSTA } from '../requests';
import { enviarParaASala } from './api';
import { type RecusaDaMensagem, textosDaRecusa } from './recusa';

/** The draft follows the writer from room to room; a refusal stays behind. */
export function CompositorDaSala({ sala, aoEnviar }: { sala: PulsoSala; aoEnviar: () => unknown }) {
  const t = useTranslations();
  const { contaDaCasa = false } = useAuth();
  // The draft is filed under a fixed name, not the room's, which is why it survives a change of
  // room.
  const { texto, intencao, escrever, limparSeAindaFor } = useTextoPorEnviar('sala');
  const [ocupado, correr] = useBusy();
  const [todasAsSalas, setTodasAsSalas] = useState(false);
  // Keeps the room it came from, so that it can be told apart once another is open.
  const [recusa, setRecusa] = useState<(RecusaDaMensagem & { sala: PulsoSala }) | null>(null);

  // Setting state while rendering makes React render again at once, before the old refusal can be
  // seen in the new room. The condition is false the next time, so it doesn't loop.
  if (recusa && recusa.sala !== sala) setRecusa(null);

  const enviar = () =>
    correr(async () => {
      setRecusa(null);
      // The tick counts only together with contaDaCasa; for other accounts the flag goes out as
      // false.
      const reply = await enviarParaASala(intencao, {
        corpo: texto,
        canal: sala,
        todasAsSalas: contaDaCasa && todasAsSalas,
      });
      // Clears only if the field still holds what was sent. Words typed while waiting are kept.
      if (reply.ok) limparSeAindaFor(texto);
      // Without an error code it isn't known whether the message got through. The list is reloaded
      // then too, so that it shows up if it did.
      if (reply.ok || !reply.error) await aoEnviar();
      if (!reply.ok) setRecusa({ sala, erro: reply.error, achados: reply.achados ?? [] });
    });

  return (
    <View className="gap-2">
      {contaDaCasa && (
        <CheckboxRow
          label={t('comunidade.pulso.paraTodasAsSalas')}
          hint={t('comunidade.pulso.paraTodasAsSalasNota', { n: SALAS_ABERTAS.length })}
          checked={todasAsSalas}
          onChange={setTodasAsSalas}
        />
      )}
      {recusa?.erro && <CaixaDaRecusa recusa={recusa} />}
      {recusa && !recusa.erro && <CaixaDeErro erro={SEM_RESPOSTA} />}
      <CaixaComentario
        limite="mensagem"
        valor={texto}
        aoEscrever={(novo) => {
          escrever(novo);
          // A refusal speaks of the text as it was sent, so the first edit removes it.
          setRecusa(null);
        }}
        aoEnviar={enviar}
        ocupado={ocupado}
        placeholder={t('comunidade.pulso.escrever')}
        rotuloEnviar={t('mensagens.enviar')}
      />
    </View>
  );
}

function CaixaDaRecusa({ recusa }: { recusa: RecusaDaMensagem }) {
  const { titulo, corpo } = textosDaRecusa(recusa, useTranslations('comunidade'));
  // Title and body are announced as one sentence, so the reason isn't heard apart from its
  // heading.
  useLiveAnnouncement(`${titulo} ${corpo}`);

  return (
    <View role="alert" aria-live="polite">
      <Caixa tom="perigo" espaco="justo" respiro="colado">
        <Text className="font-semibold text-danger-ink text-sm">{titulo}</Text>
        <Text className="text-caption text-danger-ink">{corpo}</Text>
      </Caixa>
    </View>
  );
}
