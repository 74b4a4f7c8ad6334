/*
 * Draws one release note as a timeline stop, with its date, title and items. The reader's role
 * decides two things: the order in which the items come and whether an item offers a link to the
 * place it talks about. Order and links come from the changelog helpers, while the pictures are
 * left to FotoDaNovidade.
 */
import { router } from 'expo-router';
import { View } from 'react-native';
import { useAuth } from '@/core/auth/AuthProvider';
import {
  formatarDia,
  itemOrder,
  type LocalizedChangelogEntry,
  showLink,
} from '@/core/changelog/localizedChangelog';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { bcp47 } from '@/rules/locales';
import { Cracha } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useWithArrow } from '@/ui/useWithArrow';
import { FotoDaNovidade } from './FotoDaNovidade';

/**
 * The parent decides maisRecente, since an entry can't tell from its own data where it stands in
 * the whole list.
 */
type Props = { entrada: LocalizedChangelogEntry; maisRecente: boolean };

/** One stop of the timeline: its dot and its card. */
export function EntradaDasNovidades({ entrada, maisRecente }: Props) {
  const t = useTranslations('novidades');
  const withArrow = useWithArrow();
  const { locale } = useLocaleControl();
  // The same role goes to itemOrder and to showLink, so the order and the links are chosen for the
  // same reader.
  const { role } = useAuth();

  // The gold dot and the badge both hang on maisRecente and so appear together. The time is
  // optional, and its separator is drawn only along with it.
  return (
    <View className="flex-row gap-3">
      <View className={cn('mt-5 size-2.75 rounded-full', maisRecente ? 'bg-gold' : 'bg-primary/55')} />
      <View className="flex-1">
        <Card respiro="justo">
          <View className="flex-row flex-wrap items-center gap-2">
            <Text className="font-semibold text-2xs text-muted uppercase tracking-wider">
              {formatarDia(entrada.date, bcp47(locale))}
              {entrada.time ? ` · ${entrada.time}` : ''}
            </Text>
            {maisRecente && (
              <Cracha tom="premium" tamanho="sm">
                {t('novo')}
              </Cracha>
            )}
          </View>
          <Text role="heading" aria-level={3} className="font-display text-lead">
            {entrada.title}
          </Text>
          {itemOrder(entrada.points, role).map((i) => {
            // itemOrder gives positions in the original arrays, not the items themselves. An order
            // of 2, 0, 1 draws items[2] first, with points[2] beside it. The two arrays must
            // therefore stay aligned, and the position also serves as a key that follows the item
            // if the order changes. A point may be absent, in which case the text stands alone,
            // without picture or link.
            const ponto = entrada.points[i];
            // Two conditions meet here: this role may see the link, and the point has a
            // destination in the app. If either fails, destino is undefined and no link is drawn.
            const destino = showLink(ponto, role) ? ponto?.link?.app : undefined;
            return (
              <View key={i} className="flex-row gap-2.5">
                <View className="mt-2 size-1.25 rounded-full bg-primary" />
                <View className="flex-1 gap-2">
                  <Text className="text-sm">{entrada.items[i]}</Text>
                  {ponto?.shot && <FotoDaNovidade shot={ponto.shot} />}
                  {destino && (
                    <Pressable
                      role="link"
                      semBrilho
                      onPress={() => router.push(destino)}
                      className="-mt-2 min-h-9 justify-center self-start"
                    >
                      <Text className="font-semibold text-primary text-sm">
                        {withArrow(t('verOndeEsta'))}
                      </Text>
                    </Pressable>
                  )}
                </View>
              </View>
            );
          })}
        </Card>
      </View>
    </View>
  );
}
