import { type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { bcp47 } from '@/rules/locales';
import { formatMessageTime, horaLocal } from '@/rules/time/formats';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import type { Message } from '../records';
import { FUSO_DA_CONVERSA, type Item, itensDaConversa } from './itens';

/** The list is handed the history as the reader goes back: in a browser, a new message can make it draw all it has. */
const DE_CADA_VEZ = 100;

interface MensagensProps {
  mensagens: Message[];
  userId: string;
  nomeDoOutro: string;
  /** Today in Lisbon, YYYY-MM-DD. */
  hoje: string;
  /** What follows the last message. */
  children: ReactNode;
}

export function Mensagens({ mensagens, userId, nomeDoOutro, hoje, children }: MensagensProps) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const rotulos = { hoje: t('booking.today'), ontem: t('mensagens.conversa.ontem'), locale: bcp47(locale) };
  const lista = useRef<FlatList<Item>>(null);
  const [quantas, setQuantas] = useState(DE_CADA_VEZ);

  const ultima = mensagens.at(-1)?.id;
  useEffect(() => {
    if (ultima) lista.current?.scrollToOffset({ offset: 0, animated: false });
  }, [ultima]);

  // Inverted, so that it opens on the latest message without drawing the history before it.
  return (
    <FlatList
      ref={lista}
      inverted
      data={itensDaConversa(mensagens.slice(-quantas), hoje, rotulos).reverse()}
      onEndReached={() => quantas < mensagens.length && setQuantas(quantas + DE_CADA_VEZ)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <View className="pb-1.5">
          {item.tipo === 'dia' ? (
            <Text role="heading" aria-level={2} className="my-2 text-center font-medium text-muted text-xs">
              {item.rotulo}
            </Text>
          ) : (
            <Balao msg={item.msg} minha={item.msg.sender_id === userId} nome={nomeDoOutro} />
          )}
        </View>
      )}
      ListHeaderComponent={<View className="gap-1.5">{children}</View>}
      initialNumToRender={16}
      windowSize={9}
      tabIndex={0}
      keyboardShouldPersistTaps="handled"
      className="flex-1"
      contentContainerClassName="grow justify-end px-4 pt-4 pb-1"
    />
  );
}

function Balao({ msg, minha, nome }: { msg: Message; minha: boolean; nome: string }) {
  const t = useTranslations('mensagens.conversa');
  const { locale } = useLocaleControl();
  const fala = { nome, quando: formatMessageTime(msg.created_at, locale), texto: msg.body };

  return (
    <View
      accessible
      role="group"
      aria-label={t(minha ? 'rotuloMinha' : 'rotuloOutro', fala)}
      className={cn(
        'max-w-[80%] gap-0.5 rounded-2xl px-3.5 py-2',
        minha
          ? 'self-end rounded-ee-md bg-primary'
          : 'self-start rounded-es-md border border-line bg-surface-2',
      )}
    >
      <Text className={cn('text-body', minha && 'text-on-primary')}>{msg.body}</Text>
      <Text className={cn('self-end text-3xs', minha ? 'text-on-primary' : 'text-muted')}>
        {horaLocal(msg.created_at, locale, FUSO_DA_CONVERSA)}
      </Text>
    </View>
  );
}
