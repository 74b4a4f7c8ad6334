import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { horaCerta } from '@/core/horaCerta';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/icons/Icon';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Resumo } from './Resumo';
import type { ConfirmacaoDoPedido } from './usePedido';
import type { useTextosDoPedido } from './useTextosDoPedido';

type ConfirmacaoProps = ConfirmacaoDoPedido & { textos: ReturnType<typeof useTextosDoPedido> };

export function Confirmacao({ prazoMs, resumo, textos }: ConfirmacaoProps) {
  const t = useTranslations();
  const router = useRouter();
  const { tokens } = useTheme();
  const [agora] = useState(horaCerta);

  return (
    <Screen cabecalho={<TopBar title={t('marcarNativa.titulo')} />}>
      <View className="items-center gap-3 pt-4">
        <View className="size-22 items-center justify-center rounded-full bg-primary-tint">
          <Icon name="vistoCirculo" size={52} color={tokens.primary} />
        </View>
        <Text role="heading" aria-level={2} className="text-center font-display-bold text-title">
          {textos.enviado}
        </Text>
        <Text className="text-center text-body text-muted">{textos.prazo(prazoMs, agora)}</Text>
      </View>
      <Resumo resumo={resumo} />
      <Text className="text-center text-caption text-muted">{textos.pagasDepois}</Text>
      <Button label={t('clienteHome.proximaCta')} onPress={() => router.replace('/cliente/marcacoes')} />
    </Screen>
  );
}
