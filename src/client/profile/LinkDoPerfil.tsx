import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { linkDePartilha, linkVisivel } from '@/marketplace/links';
import { useCopy } from '@/ui/actions/useCopy';
import { Icon } from '@/ui/icons/Icon';
import { ICONS, outline, path } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

const CONFIRMACAO_MS = 2200;
const COPIAR = outline(
  path('M11 9h7a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2h-7a2 2 0 0 1-2-2v-7a2 2 0 0 1 2-2z'),
  path('M5 15a1 1 0 0 1-1-1V6a2 2 0 0 1 2-2h8a1 1 0 0 1 1 1'),
);

/** A therapist's public link, with a button that copies it. */
export function LinkDoPerfil({ slug, aviso }: { slug: string; aviso?: string | null }) {
  const t = useTranslations();
  const { tokens } = useTheme();
  const { copied: copiado, copy } = useCopy(linkDePartilha(slug), CONFIRMACAO_MS, t('a11y.linkCopiado'));

  return (
    <View className="gap-1.5">
      <View className="flex-row items-center rounded-full border border-line bg-surface ps-4">
        <Text numberOfLines={1} className="flex-1 text-caption text-muted">
          {linkVisivel(slug)}
        </Text>
        <Pressable
          aria-label={t('massagistaAreaPessoal.partilha.copiar')}
          redondo={false}
          onPress={copy}
          className="min-h-11 flex-row items-center gap-1.5 rounded-full px-4"
        >
          <Icon def={copiado ? ICONS.visto : COPIAR} size={15} color={tokens.primaryInk} />
          <Text className="font-semibold text-caption text-primary-ink">
            {t(`massagistaAreaPessoal.partilha.${copiado ? 'copiado' : 'copiar'}`)}
          </Text>
        </Pressable>
      </View>
      {aviso ? <Text className="px-4 text-muted text-xs">{aviso}</Text> : null}
    </View>
  );
}
