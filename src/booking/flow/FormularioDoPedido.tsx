import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react';
import { type HostInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from '@/core/i18n/useTranslations';
import { moveFocus } from '@/platform/accessibility/pageFocus';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { useTecladoAberto } from '@/ui/keyboard/useTecladoAberto';
import { Pressable } from '@/ui/Pressable';
import { FloatingBar } from '@/ui/screen/FloatingBar';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { LocalENota } from './LocalENota';
import type { MassagistaAMarcar } from './pedido';
import { QuemAtende } from './QuemAtende';
import { Resumo } from './Resumo';
import type { Formulario } from './usePedido';

interface FormularioDoPedidoProps {
  formulario: Formulario;
  m: MassagistaAMarcar | null;
  pagasDepois: string;
  recarga: { refresh: () => unknown; refreshing: boolean };
  onAlterar: () => void;
}

export function FormularioDoPedido({
  formulario,
  m,
  pagasDepois,
  recarga,
  onAlterar,
}: FormularioDoPedidoProps) {
  const { resumo, prazo, podeMarcar, aEnviar, book } = formulario;
  const t = useTranslations();
  const { tokens } = useTheme();
  const insets = useSafeAreaInsets();
  const tecladoAberto = useTecladoAberto();
  const [alturaDaBarra, setAlturaDaBarra] = useState(0);
  const inicio = useRef<HostInstance>(null);

  // A phone does not tell by itself that the form has taken the calendar's place.
  useEffect(() => {
    if (inicio.current) moveFocus(inicio.current);
  }, []);

  return (
    <View className="flex-1">
      <Screen
        semEntrada
        cabecalho={<TopBar title={t('marcarNativa.titulo')} />}
        aoRefrescar={recarga.refresh}
        aRefrescar={recarga.refreshing}
      >
        {m && (
          <Card espaco="justo">
            <QuemAtende m={m} size={48} />
          </Card>
        )}
        <Passo ref={inicio} numero={1} titulo={t('marcarPeloDia.oTeuDia')}>
          <Caixa tom="destaque" espaco="justo" linha>
            <Icon name="calendario" size={22} color={tokens.primaryInk} />
            <View className="flex-1">
              <Text className="font-semibold text-body">{resumo.quando}</Text>
              <Text className="text-caption text-muted">{`${resumo.servico} · ${resumo.preco} €`}</Text>
            </View>
            <Pressable onPress={onAlterar} className="min-h-11 justify-center px-1">
              <Text className="font-semibold text-primary-ink text-sm">{t('marcarPeloDia.alterar')}</Text>
            </Pressable>
          </Caixa>
        </Passo>
        <Passo numero={2} titulo={t('marcarNativa.local')}>
          <LocalENota formulario={formulario} taxaDoPerfil={m?.travel_fee_eur} />
        </Passo>
        <Resumo resumo={resumo} prazo={prazo} />
        <View style={{ height: alturaDaBarra }} />
      </Screen>

      {!tecladoAberto && (
        <FloatingBar bottom={insets.bottom + 10}>
          <View
            onLayout={(event) => setAlturaDaBarra(Math.round(event.nativeEvent.layout.height))}
            className="mx-3 gap-2 rounded-sheet border border-line bg-surface p-3 shadow-lg"
          >
            <Text className="text-center text-muted text-xs">{pagasDepois}</Text>
            <Button
              label={
                resumo.total > 0 ? t('booking.submit', { price: resumo.total }) : t('booking.submitNoPrice')
              }
              tato="forte"
              loading={aEnviar}
              disabled={!podeMarcar}
              onPress={book}
            />
          </View>
        </FloatingBar>
      )}
    </View>
  );
}

interface PassoProps {
  numero: number;
  titulo: string;
  /** The title's. */
  ref?: Ref<HostInstance>;
  children: ReactNode;
}

function Passo({ numero, titulo, ref, children }: PassoProps) {
  return (
    <View className="gap-2.5">
      <View className="flex-row items-center gap-2.5">
        <View className="size-6 items-center justify-center rounded-full bg-primary">
          <Text className="font-bold text-on-primary text-xs">{numero}</Text>
        </View>
        <Text ref={ref} role="heading" aria-level={2} className="font-display text-lead">
          {titulo}
        </Text>
      </View>
      {children}
    </View>
  );
}
