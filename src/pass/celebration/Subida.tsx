import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useTranslations } from '@/core/i18n/useTranslations';
import { hapticSuccess } from '@/platform/haptics';
import { Text } from '@/ui/Text';
import { ChipDeMetal } from '../appearance/ChipDeMetal';
import type { Metal } from '../appearance/metais';
import { DOURADO } from '../appearance/noite';
import { Anel } from '../art/Anel';
import { Medalha } from '../art/Medalha';
import { BotaoBranco } from '../night/BotaoBranco';
import { Luz } from '../night/Luz';
import { aTravar, mola } from '../night/movimento';
import { KickerDaNoite, sombraDoTexto, TextoNaNoite } from '../night/textos';
import { Faiscas } from './Faiscas';
import { CartaoDoPalco, Palco } from './Palco';
import { Surge } from './Surge';

interface SubidaProps {
  visivel: boolean;
  kicker: string;
  titulo: string;
  /** The number on the medal; null draws a star. */
  numero: number | null;
  metal: Metal;
  /** The name of a tier just reached. */
  patamarNovo: string | null;
  /** How many rewards wait. */
  premios: number;
  aoFechar: () => void;
}

const FAISCAS_MS = 560;

/** Celebrates a new level or step. */
export function Subida({ visivel, ...cartao }: SubidaProps) {
  return (
    <Palco visivel={visivel} rotulo={cartao.kicker} aoFechar={cartao.aoFechar}>
      <Cartao {...cartao} />
    </Palco>
  );
}

function useMovimentoDaSubida() {
  const reduzido = useReducedMotion();
  const inicio = reduzido ? 1 : 0;
  const anel = useSharedValue(inicio);
  const medalha = useSharedValue(inicio);
  const texto = useSharedValue(inicio);
  const [faiscas, setFaiscas] = useState(0);

  useEffect(() => {
    if (reduzido) return;
    anel.set(withDelay(120, withSpring(1, mola(9, 120))));
    medalha.set(withDelay(520, withSequence(withTiming(1.35, aTravar(220)), withSpring(1, mola(6, 160)))));
    texto.set(withDelay(700, withTiming(1, aTravar(420))));
    const espera = setTimeout(() => {
      setFaiscas(1);
      hapticSuccess();
    }, FAISCAS_MS);
    return () => clearTimeout(espera);
  }, [reduzido, anel, medalha, texto]);

  const doAnel = useAnimatedStyle(() => ({
    opacity: Math.min(1, 1.4 * anel.get()),
    transform: [{ scale: 0.5 + 0.5 * anel.get() }, { rotate: `${(1 - anel.get()) * -90}deg` }],
  }));
  const daMedalha = useAnimatedStyle(() => ({ transform: [{ scale: medalha.get() }] }));
  return { doAnel, daMedalha, texto, faiscas };
}

function Cartao({
  kicker,
  titulo,
  numero,
  metal,
  patamarNovo,
  premios,
  aoFechar,
}: Omit<SubidaProps, 'visivel'>) {
  const t = useTranslations('passe.subida');
  const { doAnel, daMedalha, texto, faiscas } = useMovimentoDaSubida();

  return (
    <CartaoDoPalco
      metal={metal}
      botao={
        <Surge valor={texto} descida={12}>
          <BotaoBranco rotulo={t('botao')} onPress={aoFechar} />
        </Surge>
      }
    >
      <Luz cor={DOURADO.halo} opacidade={0.45} y={28} raio={55} />
      <View aria-hidden className="size-40 items-center justify-center">
        <Animated.View style={doAnel}>
          <Anel metal={metal} tamanho={140} espessura={11}>
            <View className="size-full items-center justify-center bg-white/6">
              <Animated.View style={daMedalha}>
                {numero === null ? (
                  <Text className="font-display text-4xl" style={{ color: DOURADO.texto }}>
                    ★
                  </Text>
                ) : (
                  <Medalha metal={metal} nivel={numero} tamanho={72} />
                )}
              </Animated.View>
            </View>
          </Anel>
        </Animated.View>
        <Faiscas chave={faiscas} quantas={28} raio={170} tamanho={12} />
      </View>

      <Surge valor={texto} descida={12}>
        <View className="mb-1 items-center gap-2">
          <KickerDaNoite>{kicker}</KickerDaNoite>
          <TextoNaNoite
            role="heading"
            className="text-center font-display text-3xl"
            style={sombraDoTexto(0.35, 6)}
          >
            {titulo}
          </TextoNaNoite>
          {patamarNovo && (
            <ChipDeMetal grande metal={metal}>
              {t('patamarNovo', { patamar: patamarNovo })}
            </ChipDeMetal>
          )}
          {premios > 0 && (
            <TextoNaNoite tom="suave" className="text-center text-sm">
              {t('premios', { count: premios })}
            </TextoNaNoite>
          )}
        </View>
      </Surge>
    </CartaoDoPalco>
  );
}
