import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ListaDeConversas } from '@/messaging/inbox/ListaDeConversas';
import { AbaPulso } from '../pulso/AbaPulso';
import { EcraComAbas } from './EcraComAbas';

/** The community's chat and the user's private conversations, side by side. */
export function Falar() {
  const t = useTranslations();
  const { sala } = useLocalSearchParams();
  const [activa, setActiva] = useState<'pulso' | 'mensagens'>('pulso');
  const [ultimaSala, setUltimaSala] = useState(String(sala));

  // The open screen is reused when a bubble or a notification asks for a room.
  if (String(sala) !== ultimaSala) {
    setUltimaSala(String(sala));
    if (sala) setActiva('pulso');
  }

  return (
    <EcraComAbas
      titulo={t('tabs.falar')}
      abas={[
        { chave: 'pulso', label: t('comunidade.abas.pulso') },
        { chave: 'mensagens', label: t('tabs.mensagens') },
      ]}
      activa={activa}
      aoEscolher={setActiva}
    >
      {activa === 'pulso' ? <AbaPulso /> : <ListaDeConversas />}
    </EcraComAbas>
  );
}
