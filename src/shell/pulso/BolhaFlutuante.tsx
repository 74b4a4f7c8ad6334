import { StyleSheet, View } from 'react-native';
import { GestureDetector, useSimultaneousGestures, useTapGesture } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTranslations } from '@/core/i18n/useTranslations';
import { nomeDaSala, type PulsoSala } from '@/rules/community/salas';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { alfa } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CAMADA } from '../camadas';
import { TAMANHO } from './encosto';
import { type Posicao, useArrastoDaBolha } from './useArrastoDaBolha';

// The bubble floats over anything, so it is dark in both themes.
const FUNDO = '#151b19';
const TINTA = '#e8edea';

type Props = {
  canal: PulsoSala;
  naoLidas: number;
  posicao: Posicao;
  aoAbrir: () => void;
  aoFechar: () => void;
};

/** Screen readers cannot perform a gesture, so each control is also an action. */
const comoBotao = (label: string, action: () => void) =>
  ({
    accessible: true,
    role: 'button',
    'aria-label': label,
    accessibilityActions: [{ name: 'activate' }],
    onAccessibilityAction: action,
  }) as const;

export function BolhaFlutuante({ canal, naoLidas, posicao, aoAbrir, aoFechar }: Props) {
  const { tokens } = useTheme();
  const t = useTranslations('comunidade');
  const { arrasto, estilo } = useArrastoDaBolha(posicao);

  const fechar = useTapGesture({ hitSlop: 11, onActivate: () => scheduleOnRN(aoFechar) });
  const abrir = useTapGesture({
    requireToFail: fechar,
    maxDistance: 10,
    onActivate: () => scheduleOnRN(aoAbrir),
  });
  const gestos = useSimultaneousGestures(arrasto, abrir);

  const sala = nomeDaSala(canal, t);
  const rotulo =
    naoLidas > 0 ? t('pulso.bolhaSalaComNovas', { sala, n: naoLidas }) : t('pulso.bolhaSala', { sala });

  return (
    <GestureDetector gesture={gestos}>
      <Animated.View style={[styles.bolha, estilo]}>
        <View
          {...comoBotao(rotulo, aoAbrir)}
          className="flex-1 items-center justify-center rounded-full border-2 border-primary"
          style={{ backgroundColor: FUNDO, boxShadow: `0 2px 10px ${alfa(tokens.primary, 0.5)}` }}
        >
          <Icon name="conversa" size={24} color={TINTA} />
        </View>
        {naoLidas > 0 && (
          <View
            aria-hidden
            className="absolute -top-0.5 -right-0.5 h-[22px] min-w-[22px] items-center justify-center rounded-full border-2 bg-danger px-[5px]"
            style={{ borderColor: FUNDO }}
          >
            <Text maxFontSizeMultiplier={1} className="font-bold text-[11px] text-on-danger">
              {naoLidas}
            </Text>
          </View>
        )}
        <GestureDetector gesture={fechar}>
          <View
            {...comoBotao(t('pulso.fecharBolha'), aoFechar)}
            className="absolute -bottom-1 -left-1 h-[22px] w-[22px] items-center justify-center rounded-full border border-line bg-surface"
          >
            <Icon name="fechar" size={12} color={tokens.muted} />
          </View>
        </GestureDetector>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  bolha: { position: 'absolute', top: 0, start: 0, width: TAMANHO, height: TAMANHO, zIndex: CAMADA.bolha },
});
