import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { bcp47 } from '@/rules/locales';
import { formatMessageTime, horaLocal } from '@/rules/time/formats';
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
}

export function Mensagens({ mensagens, userId, nomeDoOutro, hoje }: MensagensProps) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const rotulos = { hoje: t('booking.today'), ontem: t('mensagens.conversa.ontem'), locale: bcp47(locale) };

  return itensDaConversa(mensagens, hoje, rotulos).map((item) =>
    item.tipo === 'dia' ? (
      <Text
        key={item.id}
        role="heading"
        aria-level={2}
        className="my-2 text-center font-medium text-muted text-xs"
      >
        {item.rotulo}
      </Text>
    ) : (
      <Balao key={item.id} msg={item.msg} minha={item.msg.sender_id === userId} nome={nomeDoOutro} />
    ),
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
