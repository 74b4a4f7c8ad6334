import { Image } from 'expo-image';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SITE } from '@/marketplace/links';
import type { MassagistaService } from '@/rules/records/massagista';
import { serviceImage } from '@/rules/services/catalogue';
import { serviceLabel } from '@/rules/services/textos';
import { formatDuration } from '@/rules/time/formats';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { GrupoDoServico } from './vagas';

interface CartaoDoServicoProps {
  grupo: GrupoDoServico;
  escolhida: MassagistaService | undefined;
  onEscolher: (opcao: MassagistaService | undefined) => void;
}

export function CartaoDoServico({ grupo, escolhida, onEscolher }: CartaoDoServicoProps) {
  const t = useTranslations('booking');
  const { locale } = useLocaleControl();
  const { tokens } = useTheme();
  const ativo = escolhida?.service === grupo.service;
  const nome = serviceLabel(grupo.service, locale);
  const preco = grupo.opcoes.length > 1 ? t('fromPrice', { price: grupo.desde }) : `${grupo.desde} €`;

  return (
    <View
      className={cn(
        'rounded-2xl border',
        ativo ? 'border-primary bg-primary-tint' : 'border-line bg-surface',
      )}
    >
      <Pressable
        aria-label={`${nome}, ${preco}`}
        aria-selected={ativo}
        escala={0.99}
        onPress={() => onEscolher(grupo.opcoes[0])}
        className="flex-row items-center gap-3 overflow-hidden rounded-2xl p-2.5"
      >
        <Image
          source={SITE + serviceImage(grupo.service)}
          accessibilityLabel=""
          contentFit="cover"
          transition={120}
          style={{ width: 52, height: 52, borderRadius: 12, backgroundColor: tokens.bronzeTint }}
        />
        <View className="flex-1 gap-0.5">
          <Text className="font-semibold text-body">{nome}</Text>
          <View className="flex-row flex-wrap items-baseline justify-between gap-x-3">
            {!ativo && (
              <Text className="text-muted text-xs">
                {grupo.opcoes.map((opcao) => formatDuration(opcao.duration_min)).join(' · ')}
              </Text>
            )}
            <Text className="font-semibold text-primary-ink text-sm">{preco}</Text>
          </View>
        </View>
      </Pressable>
      {ativo && (
        <View className="flex-row flex-wrap gap-2 px-2.5 pb-2.5">
          {grupo.opcoes.map((opcao) => (
            <Duracao
              key={opcao.duration_min}
              opcao={opcao}
              ativa={opcao.duration_min === escolhida.duration_min}
              onPress={() => onEscolher(opcao)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

function Duracao({
  opcao,
  ativa,
  onPress,
}: {
  opcao: MassagistaService;
  ativa: boolean;
  onPress: () => void;
}) {
  const duracao = formatDuration(opcao.duration_min);
  const preco = `${opcao.price_eur} €`;

  return (
    <Pressable
      aria-label={`${duracao}, ${preco}`}
      aria-selected={ativa}
      onPress={onPress}
      className={cn(
        'min-h-11 flex-row items-center gap-2 rounded-full border px-4',
        ativa ? 'border-primary bg-primary' : 'border-primary/30 bg-surface',
      )}
    >
      <Text className={cn('font-semibold text-sm', ativa && 'text-on-primary')}>{duracao}</Text>
      <Text className={cn('text-sm', ativa ? 'text-on-primary' : 'text-muted')}>{preco}</Text>
    </Pressable>
  );
}
