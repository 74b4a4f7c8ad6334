import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { bcp47 } from '@/rules/locales';
import { comPoucasLinhas } from '@/rules/text/comPoucasLinhas';
import { formatMessageTime, horaLocal } from '@/rules/time/formats';
import { HistoryList } from '@/ui/screen/HistoryList';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import type { Message } from '../records';
import { FUSO_DA_CONVERSA, itensDaConversa } from './itens';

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
  const rotuloDaFala = useRotuloDaFala(nomeDoOutro);

  return (
    <HistoryList
      rows={itensDaConversa(mensagens, hoje, rotulos)}
      renderRow={(item) => (
        <View key={item.id} className="pb-1.5">
          {item.tipo === 'dia' ? (
            <Text role="heading" aria-level={2} className="my-2 text-center font-medium text-muted text-xs">
              {item.rotulo}
            </Text>
          ) : (
            <Balao
              msg={item.msg}
              minha={item.msg.sender_id === userId}
              rotulo={rotuloDaFala(item.msg, item.msg.sender_id === userId)}
            />
          )}
        </View>
      )}
      announcementOf={(item) =>
        item.tipo === 'msg' && item.msg.sender_id !== userId ? rotuloDaFala(item.msg, false) : null
      }
      endsWith={mensagens.at(-1)?.id}
      className="grow justify-end px-4 pt-4 pb-1"
    >
      <View className="gap-1.5">{children}</View>
    </HistoryList>
  );
}

function useRotuloDaFala(nome: string) {
  const t = useTranslations('mensagens.conversa');
  const { locale } = useLocaleControl();
  return (msg: Message, minha: boolean) =>
    t(minha ? 'rotuloMinha' : 'rotuloOutro', {
      nome,
      quando: formatMessageTime(msg.created_at, locale),
      texto: msg.body,
    });
}

function Balao({ msg, minha, rotulo }: { msg: Message; minha: boolean; rotulo: string }) {
  const { locale } = useLocaleControl();

  return (
    <View
      accessible
      role="group"
      aria-label={rotulo}
      className={cn(
        'max-w-[80%] gap-0.5 rounded-2xl px-3.5 py-2',
        minha
          ? 'self-end rounded-ee-md bg-primary'
          : 'self-start rounded-es-md border border-line bg-surface-2',
      )}
    >
      <Text className={cn('text-body', minha && 'text-on-primary')}>
        {comPoucasLinhas(msg.body, 'mensagem')}
      </Text>
      <Text className={cn('self-end text-3xs', minha ? 'text-on-primary' : 'text-muted')}>
        {horaLocal(msg.created_at, locale, FUSO_DA_CONVERSA)}
      </Text>
    </View>
  );
}
