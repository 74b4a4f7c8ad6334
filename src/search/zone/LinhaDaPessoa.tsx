import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { serviceLabel } from '@/rules/services/textos';
import { formatNota } from '@/rules/therapist/nota';
import { Avatar } from '@/ui/Avatar';
import { Chevron } from '@/ui/icons/Chevron';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { PessoaDaZona } from './pessoasDaZona';

interface LinhaDaPessoaProps {
  pessoa: PessoaDaZona;
  primeira: boolean;
  onPress: () => void;
}

export function LinhaDaPessoa({ pessoa, primeira, onPress }: LinhaDaPessoaProps) {
  const t = useTranslations('globoFolha');
  const { locale } = useLocaleControl();
  const { tokens } = useTheme();
  const { nome, foto, disp } = pessoa;
  const nota = pessoa.rating === null ? null : formatNota(pessoa.rating, locale);
  const servico = pessoa.servico ? serviceLabel(pessoa.servico, locale) : null;
  const preco = pessoa.preco === null ? null : `${pessoa.preco} €`;

  return (
    <Pressable
      aria-label={[nome, nota && `★ ${nota}`, servico, disp?.texto, preco].filter(Boolean).join(', ')}
      accessibilityHint={t('verPerfil', { nome })}
      escala={0.98}
      onPress={onPress}
      className={cn('flex-row items-center gap-2.5 py-2.5', !primeira && 'border-line border-t')}
    >
      <Avatar url={foto} name={nome} size={44} />
      <View className="flex-1 gap-0.5">
        <View className="flex-row items-center gap-1.5">
          <Text className="shrink font-bold text-body">{nome}</Text>
          <View className="size-3.5 items-center justify-center rounded-full bg-primary">
            <Icon name="visto" size={9} strokeWidth={3.5} color={tokens.onPrimary} />
          </View>
          {nota && (
            <Text className="font-semibold text-caption tabular-nums">
              <Text className="text-gold">★</Text> {nota}
            </Text>
          )}
        </View>
        <View className="flex-row flex-wrap items-center gap-x-2">
          {servico && <Text className="text-muted text-xs">{servico}</Text>}
          {disp && (
            <View className="flex-row items-center gap-1">
              <View className={cn('size-1.75 rounded-full', disp.agora ? 'bg-primary' : 'bg-bronze')} />
              <Text className="font-medium text-xs">{disp.texto}</Text>
            </View>
          )}
        </View>
      </View>
      {preco && (
        <View className="h-8 flex-row items-center gap-0.5 rounded-full bg-primary-tint ps-2.5 pe-1.5">
          <Text className="font-bold text-caption text-primary-ink tabular-nums">{preco}</Text>
          <Chevron size={12} color={tokens.primaryInk} />
        </View>
      )}
    </Pressable>
  );
}
