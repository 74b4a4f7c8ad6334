import { useTranslations } from '@/core/i18n/useTranslations';
import { linkDePartilha } from '@/marketplace/links';
import { share } from '@/platform/share';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function BotaoDePartilha({ slug }: { slug: string }) {
  const t = useTranslations();
  const { tokens } = useTheme();
  const link = linkDePartilha(slug);

  return (
    <Pressable
      escala={0.98}
      redondo={false}
      onPress={() => share({ message: t('massagistaAreaPessoal.partilha.mensagem', { link }) })}
      className="min-h-12 flex-row items-center justify-center gap-2 rounded-full border border-primary/40 bg-primary-tint px-5"
    >
      <Icon name="partilhar" size={18} color={tokens.primaryInk} />
      <Text className="shrink font-semibold text-body text-primary-ink">
        {t('massagistaHome.partilharPagina')}
      </Text>
    </Pressable>
  );
}
