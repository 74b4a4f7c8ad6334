import portugal from '@assets/bandeira-portugal.jpg';
import { Image, type ImageProps } from 'expo-image';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { compareText } from '@/rules/intl';
import { PAISES_ABERTOS, type PaisAberto } from '@/rules/places/paises';
import { Pressable } from '@/ui/Pressable';
import { ModalWindow } from '@/ui/sheet/ModalWindow';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { SOMBRA_DE_LISTA } from '../overlays/vidro';
import { type Ancora, lugarDaLista } from './lugarDaLista';

export const BANDEIRAS: Partial<Record<PaisAberto, ImageProps['source']>> = { PT: portugal };

const BANDEIRA = { width: 28, height: 18, borderRadius: 4 };

interface ListaDosPaisesProps {
  /** The list is open while there is one. */
  ancora: Ancora | null;
  pais: PaisAberto;
  onPais: (pais: PaisAberto) => void;
  onFechar: () => void;
}

export function ListaDosPaises({ ancora, pais, onPais, onFechar }: ListaDosPaisesProps) {
  const t = useTranslations();
  const { locale, isRtl } = useLocaleControl();
  const janela = useWindowDimensions();
  if (!ancora) return null;

  const titulo = t('globoProcura.paisesTitulo');
  const paises = PAISES_ABERTOS.map((codigo) => ({ codigo, nome: t(`paises.${codigo}`) })).sort((a, b) =>
    compareText(a.nome, b.nome, locale),
  );

  return (
    <ModalWindow label={titulo} onClose={onFechar}>
      {/* Window coordinates count from the left in every language. */}
      <View className="flex-1 [direction:ltr]">
        <View
          aria-hidden
          className="flex-1"
          onStartShouldSetResponder={() => true}
          onResponderRelease={onFechar}
        />
        <View
          accessibilityViewIsModal
          onAccessibilityEscape={onFechar}
          className="absolute overflow-hidden rounded-[18px] border border-line bg-surface"
          style={[lugarDaLista(ancora, janela), SOMBRA_DE_LISTA]}
        >
          <View className={cn('shrink', isRtl && '[direction:rtl]')}>
            <Text
              role="heading"
              className="px-4 pt-3 pb-1.5 font-bold text-2xs text-muted uppercase tracking-wider"
            >
              {titulo}
            </Text>
            <ScrollView role="radiogroup" aria-label={titulo}>
              {paises.map(({ codigo, nome }) => (
                <Pressable
                  key={codigo}
                  role="radio"
                  aria-label={nome}
                  aria-checked={codigo === pais}
                  escala={1}
                  onPress={() => onPais(codigo)}
                  className="min-h-11 flex-row items-center gap-2.5 px-4"
                >
                  {BANDEIRAS[codigo] !== undefined && (
                    <Image source={BANDEIRAS[codigo]} accessibilityLabel="" style={BANDEIRA} />
                  )}
                  <Text numberOfLines={1} className={cn('flex-1 text-body', codigo === pais && 'font-bold')}>
                    {nome}
                  </Text>
                  {codigo === pais && <Text className="font-bold text-body text-primary">✓</Text>}
                </Pressable>
              ))}
            </ScrollView>
          </View>
        </View>
      </View>
    </ModalWindow>
  );
}
