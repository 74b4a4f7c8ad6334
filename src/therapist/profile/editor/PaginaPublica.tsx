/*
 * Shows one of three things: the therapist's link with buttons to view and share it, the reason
 * the profile is out of the search, or a plain note that there is no page yet. The slug decides
 * first, and foraDaProcura counts only when the slug is missing.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { linkDoPerfil, linkVisivel } from '@/marketplace/links';
import { share } from '@/platform/share';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { AvisoForaDaProcura } from '../AvisoForaDaProcura';
import type { MontraEmEdicao } from './montra';

/** The link to the therapist's page, or why there is none. */
export function PaginaPublica({ slug, foraDaProcura }: Pick<MontraEmEdicao, 'slug' | 'foraDaProcura'>) {
  const t = useTranslations('perfilPublico');
  const router = useRouter();

  // A profile with a slug passes both checks and shows its link, even when foraDaProcura is set.
  if (!slug && foraDaProcura) return <AvisoForaDaProcura motivo={foraDaProcura} />;
  if (!slug) {
    return (
      <Caixa tom="fundo" respiro="colado">
        <Text className="font-semibold text-body">{t('bloqueadoTitulo')}</Text>
        <Text className="text-muted text-sm">{t('bloqueadoAjuda')}</Text>
      </Caixa>
    );
  }

  // The text on show and the message that is shared come from two link functions given the same
  // slug, while the view button stays in the app and goes through the router. Each button takes at
  // least 45 percent, so two fit side by side; if one has to wrap, it grows to fill its row.
  return (
    <Card>
      <SectionTitle hint={t('ajuda')}>{t('titulo')}</SectionTitle>
      <View className="rounded-xl bg-primary-tint px-3.5 py-2.5">
        <Text selectable className="font-medium text-primary-ink text-sm">
          {linkVisivel(slug)}
        </Text>
      </View>
      <View className="flex-row flex-wrap gap-3">
        <View className="min-w-[45%] grow">
          <Button
            variant="secondary"
            label={t('ver')}
            onPress={() => router.push({ pathname: '/m/[slug]', params: { slug } })}
          />
        </View>
        <View className="min-w-[45%] grow">
          <Button calmo label={t('partilhar')} onPress={() => share({ message: linkDoPerfil(slug) })} />
        </View>
      </View>
    </Card>
  );
}
