import { router, useNavigation } from 'expo-router';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { IconButton } from '@/ui/IconButton';
import { Chevron } from '@/ui/icons/Chevron';
import { Icon } from '@/ui/icons/Icon';
import { ICONS, outline, path } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { COLUMN } from '@/ui/screen/column';
import { useGoBack } from '@/ui/screen/useGoBack';
import { Hairline } from '@/ui/surfaces/Hairline';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { TEXT_SCALE } from '@/ui/theme/textScale';
import { trocarDeModo } from './trocarDeModo';

export const ALTURA_DO_CABECALHO = 52;

const MODOS = [
  { modo: 'globo', rota: 'procurar', rotulo: 'globo', icone: ICONS.globo },
  {
    modo: 'lista',
    rota: 'lista',
    rotulo: 'simplificado',
    icone: outline(path('M9 6h11M9 12h11M9 18h11M4 6h.5M4 12h.5M4 18h.5')),
  },
] as const;

export type ModoDaProcura = (typeof MODOS)[number]['modo'];

/** The header of both search screens: a way back, and the switch between the globe and the list. */
export function CabecalhoDaProcura({ ativo }: { ativo: ModoDaProcura }) {
  const t = useTranslations();
  const { tokens } = useTheme();
  const navigation = useNavigation();
  const goBack = useGoBack();

  function abrir(rota: 'procurar' | 'lista') {
    const estado = trocarDeModo(navigation.getState(), rota);
    if (estado) navigation.dispatch({ type: 'RESET', payload: estado });
    else router.replace(`/cliente/${rota}`);
  }

  return (
    <View style={[COLUMN, { height: ALTURA_DO_CABECALHO }]}>
      <View className="flex-1 flex-row items-center justify-between gap-2 px-5">
        <IconButton label={t('globoProcura.voltar')} onPress={goBack}>
          <Chevron back size={18} color={tokens.ink} />
        </IconButton>
        <View
          role="radiogroup"
          aria-label={t('procuraModo.aria')}
          className="shrink flex-row rounded-full border border-line bg-surface-2 p-0.75"
        >
          {MODOS.map(({ modo, rota, rotulo, icone }) => {
            const escolhido = modo === ativo;
            return (
              <Pressable
                key={modo}
                role="radio"
                aria-checked={escolhido}
                hitSlop={{ top: 6, bottom: 6 }}
                semBrilho
                onPress={() => escolhido || abrir(rota)}
                className={cn(
                  'h-8 shrink flex-row items-center gap-1.5 rounded-full px-3.5',
                  escolhido && 'bg-surface shadow-sm',
                )}
              >
                <Icon def={icone} size={15} color={escolhido ? tokens.ink : tokens.muted} />
                <Text
                  numberOfLines={1}
                  adjustsFontSizeToFit
                  maxFontSizeMultiplier={TEXT_SCALE.fixed}
                  className={cn('shrink text-caption', escolhido ? 'font-bold' : 'font-medium text-muted')}
                >
                  {t(`procuraModo.${rotulo}`)}
                </Text>
              </Pressable>
            );
          })}
        </View>
        <View className="hidden w-9 xs:flex" />
      </View>
      <Hairline />
    </View>
  );
}
