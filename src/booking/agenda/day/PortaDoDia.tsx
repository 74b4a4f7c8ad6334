/*
 * Draws one day of the month as a door: a face with the day number, dots and an optional caption,
 * and the day's count behind it. `aspetoDaPorta` decides the look and `falaDaPorta` the spoken
 * label, while `Batente` turns the face by the shared `porta` value. A press hands the date and a
 * ref to the door's box to `onAbrir`. Without that callback the same face is drawn as a plain view
 * that cannot be pressed.
 */
import { type ComponentRef, memo, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Pressable } from '@/ui/Pressable';
import { softShadow } from '@/ui/surfaces/softShadow';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { PontosQueRespiram, PulsoDeHoje } from './ambiente';
import { aspetoDaPorta, type DiaDaPorta, falaDaPorta, type RotuloDoDia } from './porta';

/**
 * Holds null until the view is mounted, so code that measures it must allow for that.
 */
export type VistaMedivel = RefObject<ComponentRef<typeof View> | null>;

export interface PortaProps extends DiaDaPorta {
  lado: number;
  altura: number;
  /**
   * All doors receive the same `porta` value; this flag decides which one follows it.
   */
  aberta: boolean;
  /** The swing of whichever door is open. */
  porta: SharedValue<number>;
  /**
   * Both loops come from `useCiclosDoAmbiente` and are shared, so the dots of all doors keep in
   * step.
   */
  respira: SharedValue<number>;
  pulso: SharedValue<number>;
  rotulo?: (quantas: number) => string;
  rotuloDoDia?: RotuloDoDia;
  /** Both are left out on the sheet that lifts. */
  onAbrir?: (ymd: string, porta: VistaMedivel) => void;
  registarAberta?: (porta: VistaMedivel) => void;
}

/**
 * The transparent border takes the same room as the plain one, so a door without a visible frame
 * keeps its content in place.
 */
const MOLDURAS = {
  hoje: 'border-[1.5px] border-primary',
  contada: 'border-[1.5px] border-primary/35',
  contadaEsbatida: 'border-[1.5px] border-line',
  fechada: 'border border-dashed border-muted/35',
  simples: 'border border-line',
  nenhuma: 'border border-transparent',
};

function Porta(props: PortaProps) {
  const {
    celula,
    lado,
    altura,
    aberta,
    porta,
    respira,
    pulso,
    rotulo,
    rotuloDoDia,
    onAbrir,
    registarAberta,
  } = props;
  const t = useTranslations('agenda');
  const { name, tokens } = useTheme();
  const vista: VistaMedivel = useRef(null);
  const { esbatida, moldura, pontos, bronze } = aspetoDaPorta(props);
  // A door that stands out has items and is not faded. A past day can still qualify: one with an
  // item that waits for the user is not faded.
  const destacada = celula.livre && !esbatida;
  const peso = esbatida ? 'font-sans' : 'font-semibold';

  // A press passes the ref through `onAbrir`, but a day reached by the panel's arrows or opened by
  // request has no press. Its door reports itself here once it becomes the open one.
  useEffect(() => {
    if (aberta) registarAberta?.(vista);
  }, [aberta, registarAberta]);

  // Shared by the pressable door and the plain one, so that a lifting sheet looks the same as the
  // sheet at rest.
  const face = {
    className: cn(
      'flex-1 items-center justify-center gap-0.5 overflow-hidden rounded-xl',
      MOLDURAS[moldura],
      celula.livre && 'bg-surface',
    ),
    style: destacada && softShadow(name === 'dark'),
    children: (
      <>
        <Text
          className={cn('text-base leading-5', celula.hoje ? 'font-bold' : peso, !destacada && 'text-muted')}
        >
          {celula.dia}
        </Text>
        {celula.livre && (
          <PontosQueRespiram quantos={pontos} bronze={bronze} vivo={!esbatida} respira={respira} />
        )}
        {celula.livre && rotulo && (
          <Text numberOfLines={1} className="text-[9px] text-muted">
            {rotulo(celula.horas)}
          </Text>
        )}
      </>
    ),
  };

  // The count is drawn before the leaf and so lies under it until the leaf turns.
  // `collapsable={false}` keeps Android from flattening the box away, which would leave nothing to
  // measure. In the label, `filter` drops the part about today on other days, so no stray comma is
  // read.
  return (
    <View ref={vista} collapsable={false} style={{ width: lado, height: altura }}>
      {celula.hoje && <PulsoDeHoje pulso={pulso} corAnel={tokens.primary} />}
      {celula.livre && (
        <View aria-hidden className="absolute inset-0 items-center justify-center rounded-xl bg-primary-tint">
          <Text className="font-bold text-lead text-primary-ink">{celula.horas}</Text>
        </View>
      )}
      {onAbrir ? (
        <Batente aberta={aberta} porta={porta}>
          <Pressable
            {...face}
            aria-label={[falaDaPorta(props, t, rotuloDoDia), celula.hoje && t('ehHoje')]
              .filter(Boolean)
              .join(', ')}
            tato={celula.livre ? 'medio' : 'leve'}
            onPress={() => onAbrir(celula.ymd, vista)}
          />
        </Batente>
      ) : (
        <View {...face} />
      )}
    </View>
  );
}

/** Memoised by hand: doors are made in a loop, where the compiler cannot keep them one by one. */
export const PortaDoDia = memo(Porta);

/**
 * The leaf of a door, which swings aside and shows the count behind it. Alone in its box, where iOS cannot sort the
 * turned leaf behind that count.
 */
function Batente({
  aberta,
  porta,
  children,
}: Pick<PortaProps, 'aberta' | 'porta'> & { children: ReactNode }) {
  const volta = useAnimatedStyle(() => {
    // Closed doors stay at 0 whatever the shared value is.
    const abertura = aberta ? porta.get() : 0;
    // At 0.5 the leaf stands at -54 degrees, fully opaque. It fades from 0.75, at -81 degrees, and
    // is gone at -108, so its back, which shows past -90, is seen only while fading. The
    // perspective must come before the rotation to give the turn depth.
    return {
      opacity: interpolate(abertura, [0.75, 1], [1, 0], 'clamp'),
      transform: [{ perspective: 700 }, { rotateY: `${-108 * abertura}deg` }],
    };
  });
  return (
    <View collapsable={false} className="flex-1">
      <Animated.View style={[{ flex: 1 }, volta]}>{children}</Animated.View>
    </View>
  );
}
