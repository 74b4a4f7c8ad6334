/*
 * Shows the month title between two arrows and turns the title into a way back to today when
 * another month is shown. It keeps no month of its own: presses leave through the callbacks, and
 * the parent answers with a new `mes`.
 */
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { tituloDoMes } from './datas';
import { Seta } from './Seta';
import type { Sentido } from './turn/viragem';

interface CabecalhoProps {
  /**
   * A running month index, as `indiceDoMes` gives it, not a month from 0 to 11.
   */
  mes: number;
  /**
   * Disables the backward arrow; the forward one has no limit.
   */
  ePrimeiro: boolean;
  longeDeHoje: boolean;
  onVirar: (sentido: Sentido) => void;
  onVoltarAHoje: () => void;
}

/**
 * The visible words for going back to today are hidden from screen readers, because the
 * transparent button over the whole title area carries the same label and would make them heard
 * twice.
 */
export function Cabecalho({ mes, ePrimeiro, longeDeHoje, onVirar, onVoltarAHoje }: CabecalhoProps) {
  const t = useTranslations('agenda');
  const { locale } = useLocaleControl();

  return (
    <View className="mb-2.5 flex-row items-center">
      <Seta direcao="anterior" rotulo={t('mesAnterior')} disabled={ePrimeiro} onPress={() => onVirar(-1)} />
      <View className="min-h-11 flex-1 items-center justify-center px-1">
        <Text
          role="heading"
          aria-level={2}
          numberOfLines={1}
          adjustsFontSizeToFit
          className="font-display text-base leading-6 xs:text-lg"
        >
          {tituloDoMes(mes, locale)}
        </Text>
        {longeDeHoje && (
          <>
            <Text aria-hidden className="font-semibold text-primary-ink text-xs leading-4">
              {t('voltarAHoje')}
            </Text>
            <Pressable
              aria-label={t('voltarAHoje')}
              semBrilho
              onPress={onVoltarAHoje}
              className="absolute inset-0"
            />
          </>
        )}
      </View>
      <Seta direcao="seguinte" rotulo={t('mesSeguinte')} onPress={() => onVirar(1)} />
    </View>
  );
}
