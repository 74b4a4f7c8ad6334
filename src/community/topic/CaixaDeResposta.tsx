import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useBusy } from '@/ui/data/useBusy';
import { useTextoPorEnviar } from '@/ui/form/useTextoPorEnviar';
import { Text } from '@/ui/Text';
import { CaixaDeErro } from '../kit/Avisos';
import { CaixaComentario } from '../kit/CaixaComentario';
import { SEM_RESPOSTA } from '../requests';
import { responder } from './api';

export function CaixaDeResposta({ topicoId, aoResponder }: { topicoId: string; aoResponder: () => unknown }) {
  const t = useTranslations('comunidade.form');
  const { texto, intencao, escrever, limparSeAindaFor } = useTextoPorEnviar(topicoId);
  const [erro, setErro] = useState<string | null>(null);
  const [ocupado, correr] = useBusy();

  const enviar = () =>
    correr(async () => {
      setErro(null);
      const reply = await responder(intencao, { topicoId, corpo: texto });
      if (reply.ok) limparSeAindaFor(texto);
      if (reply.ok || !reply.error) await aoResponder();
      if (!reply.ok) setErro(reply.error ?? SEM_RESPOSTA);
    });

  return (
    <View className="gap-2">
      <Text aria-hidden className="font-medium text-sm">
        {t('aTuaResposta')}
      </Text>
      <CaixaComentario
        limite="resposta"
        valor={texto}
        aoEscrever={escrever}
        aoEnviar={enviar}
        ocupado={ocupado}
        placeholder={t('aTuaResposta')}
        rotuloEnviar={t('responder')}
      />
      <CaixaDeErro erro={erro} />
    </View>
  );
}
