import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CHAVE_DO_PORTAO, type EstadoDoPortao } from '@/rules/bookings/portao';
import { useEspacoDoTeclado } from '@/ui/keyboard/useEspacoDoTeclado';
import { Text } from '@/ui/Text';

interface PeDaConversaProps {
  portao: EstadoDoPortao;
  bloqueado: boolean;
  /** The composer. */
  children: ReactNode;
}

/** The composer, or the reason why nobody can write, lifted above the keyboard. */
export function PeDaConversa({ portao, bloqueado, children }: PeDaConversaProps) {
  const t = useTranslations('mensagens');
  const marginBottom = useEspacoDoTeclado();
  const doPortao = portao === 'aberto' ? null : CHAVE_DO_PORTAO[portao];
  const motivo = bloqueado ? 'conversa.bloqueado' : doPortao;

  return (
    <View className="border-line border-t px-4 py-3" style={{ marginBottom }}>
      {motivo ? <Text className="py-1 text-center text-caption text-muted">{t(motivo)}</Text> : children}
    </View>
  );
}
