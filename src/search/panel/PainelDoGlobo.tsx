import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { serviceLabel } from '@/rules/services/textos';
import { Icon } from '@/ui/icons/Icon';
import { outline, path } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useWithArrow } from '@/ui/useWithArrow';
import { emLinha } from '../zone/frases';
import { type Contagem, fraseDaContagem } from './contagem';
import { Interruptores, type InterruptoresProps } from './Interruptores';

const ROTULO_DA_DISP = { agora: 'dispAgora', hoje: 'dispHoje', semana: 'dispSemana' } as const;
const SOMBRA_PARA_CIMA = { boxShadow: '0 -12px 18px -8px rgba(0,0,0,0.14)' };
const MAO = outline(
  path('M9 14V4.5a1.5 1.5 0 0 1 3 0V11M12 9.5a1.5 1.5 0 0 1 3 0v2M15 10.8a1.5 1.5 0 0 1 3 0v4.7'),
  path('M18 15.5a5.5 5.5 0 0 1-5.5 5.5h-.6a5.5 5.5 0 0 1-4.6-2.5L4.7 14.4a1.4 1.4 0 0 1 2.2-1.7L9 15'),
);

interface PainelDoGloboProps extends InterruptoresProps {
  /** The chosen country has nobody at all, whatever the filters. */
  paisVazio: boolean;
  servico: string | null;
  /** The agenda could not be read, so the availability filter does nothing. */
  semAgenda: boolean;
  contagem: Contagem | null;
  /** Disabled while its people are those of the filters before. */
  verTodos: { n: number; disabled: boolean; onPress: () => void } | null;
  cartao: ReactNode;
  extras: ReactNode;
}

export function PainelDoGlobo(props: PainelDoGloboProps) {
  const { paisVazio, servico, semAgenda, contagem, verTodos, cartao, extras, ...interruptores } = props;
  const { regiao, disp } = interruptores;
  const t = useTranslations('globoProcura');
  const tGeral = useTranslations();
  const withArrow = useWithArrow();
  const { locale } = useLocaleControl();
  const { tokens } = useTheme();

  return (
    <View
      className="-mt-6 gap-4 rounded-sheet border-line border-t bg-canvas px-4 pt-2.5 pb-4"
      style={SOMBRA_PARA_CIMA}
    >
      <View className="h-1.25 w-10 self-center rounded-full bg-line-strong" />
      <Interruptores {...interruptores} />
      <View className="min-h-21 gap-0.5 px-1">
        <Text className="font-semibold text-2xs text-muted uppercase tracking-wider">
          {emLinha(
            regiao.modo === 'pais' ? tGeral(`paises.${regiao.pais}`) : t('mundo'),
            servico && serviceLabel(servico, locale),
            !semAgenda && t(ROTULO_DA_DISP[disp]),
          )}
        </Text>
        {contagem && (
          <>
            <Text role="heading" aria-live="polite" className="font-display-bold text-headline">
              {t('titulo', { n: contagem.pessoas })}
            </Text>
            <Text className="text-muted text-sm">{fraseDaContagem(t, contagem, paisVazio)}</Text>
          </>
        )}
        {contagem?.pessoas && verTodos ? (
          <Pressable
            semBrilho
            escala={0.98}
            disabled={verTodos.disabled}
            onPress={verTodos.onPress}
            className="-mb-2 min-h-11 justify-center self-start"
          >
            <Text className="font-bold text-body text-primary">
              {withArrow(tGeral('globoFolha.ver', { n: verTodos.n }))}
            </Text>
          </Pressable>
        ) : null}
      </View>
      {cartao}
      <View className="flex-row items-center gap-3 rounded-2xl border border-line bg-surface-2 p-3.5">
        <Icon def={MAO} size={24} color={tokens.bronzeInk} />
        <Text className="flex-1 text-caption text-muted">{t('dica')}</Text>
      </View>
      {extras}
    </View>
  );
}
