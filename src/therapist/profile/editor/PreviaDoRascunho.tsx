/*
 * Draws a small card of the profile with its photo, name, zone, prices, headline and the start of
 * the bio. It works them out from the props on every render, so each change to the fields shows at
 * once. Pressing anywhere on the card opens the full preview.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { zonaLegivel } from '@/rules/places/zonaLegivel';
import { intervaloDePrecos, opcoesLigadas } from '@/rules/services/menu';
import { Avatar } from '@/ui/Avatar';
import { Card } from '@/ui/Card';
import { Chevron } from '@/ui/icons/Chevron';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { Campos } from './rascunho';

/** The profile in small, following the fields as they are typed. It opens the client's view of it. */
export function PreviaDoRascunho({
  nome,
  avatar,
  campos,
}: {
  /**
   * MontraEditor passes the saved name here, so typing a new one does not change the card.
   */
  nome: string;
  avatar: string | null;
  campos: Campos;
}) {
  const t = useTranslations();
  const { tokens } = useTheme();
  const router = useRouter();
  const { headline, bio } = campos;
  const zona = zonaLegivel(campos.zone);
  // The range covers the options that are switched on together with those in alheias. Switching an
  // option off therefore takes its price out of the range, while the alheias stay in.
  const precos = intervaloDePrecos([...opcoesLigadas(campos.opts), ...campos.alheias]);

  // The zone, prices, headline and bio each drop out when there is nothing to show, leaving no
  // gap. The bio has each run of spaces and line breaks turned into one space, so that "Calma.", a
  // blank line and "Porto" read as "Calma. Porto" and empty lines do not use up the three lines
  // allowed.
  return (
    <Card
      destacado
      aria-label={t('massagistaPerfil.preview.titulo')}
      onPress={() => router.push('/massagista/pre-visualizacao')}
    >
      <View className="flex-row items-center gap-0.5">
        <Text className="flex-1 font-semibold text-muted text-xs uppercase tracking-wider">
          {t('massagistaPerfil.preview.titulo')}
        </Text>
        <Text className="font-semibold text-primary-ink text-sm">{t('perfilPublico.ver')}</Text>
        <Chevron size={14} color={tokens.primaryInk} />
      </View>
      <View className="flex-row items-center gap-3.5">
        <Avatar url={avatar} name={nome} size={64} />
        <View className="flex-1 gap-0.5">
          <Text className="font-display text-lg">{nome}</Text>
          {zona ? (
            <View className="flex-row items-center gap-1">
              <Icon name="pin" size={13} color={tokens.muted} />
              <Text className="shrink text-muted text-sm">{zona}</Text>
            </View>
          ) : null}
          {precos && <Text className="font-semibold text-primary-ink text-sm">{precos}</Text>}
        </View>
      </View>
      {headline ? <Text className="font-medium text-body">{headline}</Text> : null}
      {bio ? (
        <Text numberOfLines={3} className="text-muted text-sm">
          {bio.replace(/\s+/g, ' ')}
        </Text>
      ) : null}
    </Card>
  );
}
