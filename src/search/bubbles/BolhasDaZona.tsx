import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from '@/core/i18n/useTranslations';
import { caixaAoMeioDe } from '@/globe/globo';
import type { PontoPartilhado } from '@/globe/overlays/usePontoPartilhado';
import { Avatar } from '@/ui/Avatar';
import { Text } from '@/ui/Text';
import type { PessoaDaZona } from '../zone/pessoasDaZona';
import { BolhaDaRoda } from './BolhaDaRoda';
import { CAIXA, MAX_PESSOAS } from './roda';

const QUASE_INVISIVEL = 0.02;
/** Out of sight and out of the reach of touches. */
const LONGE = -10000;

interface BolhasDaZonaProps extends PontoPartilhado {
  alturaDoGlobo: number;
  pessoas: readonly PessoaDaZona[];
  total: number;
  onPerfil: (id: string) => void;
  onMais: () => void;
}

/** The zone's first people, in a ring that follows the zone's centre without rendering again. */
export function BolhasDaZona({
  x,
  y,
  a,
  alturaDoGlobo,
  pessoas,
  total,
  onPerfil,
  onMais,
}: BolhasDaZonaProps) {
  const aSeguir = useAnimatedStyle(() => ({
    opacity: a.get(),
    transform: [
      { translateX: a.get() > QUASE_INVISIVEL ? x.get() - CAIXA / 2 : LONGE },
      { translateY: y.get() - CAIXA / 2 },
    ],
  }));

  const mostradas = pessoas.slice(0, MAX_PESSOAS);
  const deFora = Math.max(0, total - mostradas.length);
  const quantas = mostradas.length + (deFora > 0 ? 1 : 0);
  if (quantas === 0) return null;

  return (
    <Animated.View exiting={FadeOut.duration(160)} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <View
        pointerEvents="box-none"
        className="self-center overflow-hidden [direction:ltr]"
        style={caixaAoMeioDe(alturaDoGlobo)}
      >
        <Animated.View pointerEvents="box-none" style={[{ width: CAIXA, height: CAIXA }, aSeguir]}>
          {mostradas.map((pessoa, k) => (
            <BolhaDePessoa
              key={pessoa.id}
              k={k}
              quantas={quantas}
              pessoa={pessoa}
              onPress={() => onPerfil(pessoa.id)}
            />
          ))}
          {deFora > 0 && (
            <BolhaMais k={quantas - 1} quantas={quantas} deFora={deFora} total={total} onPress={onMais} />
          )}
        </Animated.View>
      </View>
    </Animated.View>
  );
}

type NaRoda = { k: number; quantas: number; onPress: () => void };

function BolhaDePessoa({ pessoa: { nome, foto }, ...naRoda }: NaRoda & { pessoa: PessoaDaZona }) {
  const t = useTranslations('globoFolha');
  return (
    <BolhaDaRoda {...naRoda} rotulo={t('verPerfil', { nome })}>
      <Avatar url={foto} name={nome} size={37} />
    </BolhaDaRoda>
  );
}

function BolhaMais({ deFora, total, ...naRoda }: NaRoda & { deFora: number; total: number }) {
  const t = useTranslations('globoFolha');
  return (
    <BolhaDaRoda {...naRoda} comBorda rotulo={t('ver', { n: total })}>
      <Text allowFontScaling={false} className="font-bold text-caption tabular-nums">{`+${deFora}`}</Text>
    </BolhaDaRoda>
  );
}
