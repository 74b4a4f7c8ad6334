import { Pressable, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { DOURADO } from '../appearance/noite';
import { ARTE, type Arte } from '../art/arte';
import { Figura } from '../art/Figura';
import { Luz } from '../night/Luz';
import { Faiscas } from './Faiscas';
import type { Coreografia } from './useBau';

const ANGULOS_DOS_RAIOS = Array.from({ length: 12 }, (_, i) => i * 15);
const POR_CIMA = { position: 'absolute', pointerEvents: 'none' } as const;

/** The star of light that turns behind the chest. */
export function Raios({ rotacao, luz }: Pick<Coreografia, 'rotacao' | 'luz'>) {
  const estilo = useAnimatedStyle(() => ({
    opacity: 0.25 + 0.75 * luz.get(),
    transform: [{ rotate: `${rotacao.get()}deg` }],
  }));

  return (
    <Animated.View style={[POR_CIMA, { top: -105, width: 420, height: 420, alignItems: 'center' }, estilo]}>
      {ANGULOS_DOS_RAIOS.map((graus) => (
        <View
          key={graus}
          className="absolute h-full w-3 rounded-full"
          style={{ backgroundColor: DOURADO.halo, opacity: 0.16, transform: [{ rotate: `${graus}deg` }] }}
        />
      ))}
    </Animated.View>
  );
}

/** The chest, with the prize that rises out of it. */
export function Bau({ coreografia, premio }: { coreografia: Coreografia; premio: Arte | null | undefined }) {
  const { aberto, abrirJa, escala, abanao, clarao, subida } = coreografia;

  const doClarao = useAnimatedStyle(() => ({
    opacity: clarao.get() * 0.85,
    transform: [{ scale: 0.6 + 0.8 * clarao.get() }],
  }));
  const doBau = useAnimatedStyle(() => ({
    transform: [{ scale: escala.get() }, { rotate: `${abanao.get()}deg` }],
  }));
  const doPremio = useAnimatedStyle(() => ({
    opacity: Math.min(1, 1.6 * subida.get()),
    transform: [{ translateY: 46 * (1 - subida.get()) }, { scale: 0.4 + 0.6 * subida.get() }],
  }));

  return (
    <Pressable aria-hidden tabIndex={-1} testID="bau" onPress={abrirJa} className="outline-none">
      <Animated.View style={[POR_CIMA, { inset: -45 }, doClarao]}>
        <Luz cor="#fffaf0" opacidade={1} meio={{ em: 0.35, opacidade: 0.7, cor: DOURADO.halo }} />
      </Animated.View>
      <Animated.View style={doBau}>
        <Figura arte={aberto ? ARTE.bauAberto : ARTE.bauFechado} tamanho={170} />
      </Animated.View>
      {premio ? (
        <Animated.View style={[POR_CIMA, { top: -6, alignSelf: 'center' }, doPremio]}>
          <Figura arte={premio} tamanho={70} />
        </Animated.View>
      ) : null}
      <Faiscas chave={aberto ? 1 : 0} quantas={26} raio={160} tamanho={13} />
    </Pressable>
  );
}
