/*
 * Draws the calendar themes as radio tiles, each with a gradient sample above its name. The choice
 * belongs to the parent: a press sends the slug to onEscolher, and the border and tick follow
 * valor when it comes back.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { coresDoTema, TEMAS } from '@/booking/picker/temas';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { CalendarTheme } from '@/rules/records/massagista';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function EscolhaDoTema({
  valor,
  onEscolher,
}: {
  valor: CalendarTheme;
  onEscolher: (tema: CalendarTheme) => void;
}) {
  const t = useTranslations('calendario');
  // The tokens of the app's current theme feed coresDoTema too, so a sample can follow them.
  const { tokens } = useTheme();

  return (
    <View role="radiogroup" aria-label={t('temaTitulo')} className="flex-row flex-wrap gap-2">
      {TEMAS.map(({ slug }) => {
        const atual = slug === valor;
        // A basis of two fifths fits two tiles in a row, since three would need 120 percent.
        // Growing then fills the row, so a last tile left alone takes the full width.
        return (
          <Pressable
            key={slug}
            role="radio"
            aria-checked={atual}
            escala={0.98}
            onPress={() => onEscolher(slug)}
            className={cn(
              'grow basis-2/5 overflow-hidden rounded-tile bg-surface',
              atual ? 'border-2 border-primary' : 'border border-line',
            )}
          >
            <LinearGradient
              colors={coresDoTema(slug, tokens)}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 1 }}
              style={{ height: 52 }}
            />
            <View className="flex-row items-center justify-between px-3 py-2">
              <Text className="shrink font-medium text-sm">{t(`temas.${slug}`)}</Text>
              {atual && <Icon name="visto" size={16} color={tokens.primaryInk} />}
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}
