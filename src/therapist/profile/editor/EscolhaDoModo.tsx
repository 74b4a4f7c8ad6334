/*
 * Draws the service modes as a row of radio tiles, each with its icons and label. It keeps no
 * state: a press only reports the mode through onEscolher, and the tile lights up once the parent
 * passes it back as valor.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { ServiceMode } from '@/rules/records/massagista';
import { MODOS } from '@/rules/therapist/perfil';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { FixedText } from '@/ui/theme/textScale';

/**
 * A mode that covers both places shows both icons. The const keeps the names as literals instead
 * of plain strings, and a new mode in MODOS needs an entry here.
 */
const ICONES = { espaco: ['loja'], domicilio: ['casa'], ambos: ['loja', 'casa'] } as const;

export function EscolhaDoModo({
  valor,
  onEscolher,
}: {
  valor: ServiceMode;
  onEscolher: (modo: ServiceMode) => void;
}) {
  const t = useTranslations('massagistaPerfil.modo');
  const { tokens } = useTheme();

  // The tiles share a single row at equal widths, so the labels may grow with the system's text
  // size to 1.2 times at most.
  return (
    <FixedText>
      <View role="radiogroup" aria-label={t('titulo')} className="flex-row gap-2">
        {MODOS.map((modo) => {
          const atual = modo === valor;
          return (
            <Pressable
              key={modo}
              role="radio"
              aria-checked={atual}
              onPress={() => onEscolher(modo)}
              className={cn(
                'flex-1 items-center gap-1.5 rounded-tile border px-0.5 py-3',
                atual ? 'border-primary bg-primary' : 'border-line-input bg-surface',
              )}
            >
              <View className="flex-row gap-1">
                {ICONES[modo].map((icone) => (
                  <Icon key={icone} name={icone} size={20} color={atual ? tokens.onPrimary : tokens.muted} />
                ))}
              </View>
              <Text
                maxFontSizeMultiplier={1.2}
                className={cn('text-center font-medium text-caption', atual && 'text-on-primary')}
              >
                {t(modo)}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </FixedText>
  );
}
