import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { Greyscale } from '@/platform/display/Greyscale';
import type { EstadoDoMarco, Premio } from '@/rules/pass/premios';
import { Icon } from '@/ui/icons/Icon';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { MiniPele } from '../appearance/MiniPele';
import { Moldura } from '../appearance/Moldura';
import { METAIS, type Metal } from '../appearance/metais';
import { Anel } from '../art/Anel';
import { ARTE, arteDoPremio } from '../art/arte';
import { Figura } from '../art/Figura';
import { Faiscas } from '../celebration/Faiscas';
import { mola } from '../night/movimento';
import type { PerfilDoPasse } from '../replies';
import { BauImpaciente, Halo } from './espera';
import { MEDALHAO } from './geometria';

interface MedalhaoProps {
  premio: Premio | undefined;
  estado: EstadoDoMarco;
  metal: Metal;
  perfil: PerfilDoPasse;
  /** Each new value but 0 makes the medallion pop and throw sparks. */
  chave: number;
}

function ImagemDoPremio({ premio, perfil }: Pick<MedalhaoProps, 'premio' | 'perfil'>) {
  if (premio?.tipo === 'pele') return <MiniPele peleId={premio.id} />;
  if (premio?.tipo === 'moldura') {
    return <Moldura url={perfil.avatar} nome={perfil.nome} molduraId={premio.id} size={40} />;
  }
  const arte = premio && arteDoPremio(premio);
  return arte ? <Figura arte={arte} tamanho={52} /> : null;
}

function useSalto(chave: number) {
  const reduzido = useReducedMotion();
  const escala = useSharedValue(1);

  useEffect(() => {
    if (chave && !reduzido)
      escala.set(withSequence(withTiming(0.7, { duration: 1 }), withSpring(1, mola(6, 160))));
  }, [chave, reduzido, escala]);

  return useAnimatedStyle(() => ({ transform: [{ scale: escala.get() }] }));
}

export function Medalhao({ premio, estado, metal, perfil, chave }: MedalhaoProps) {
  const { tokens } = useTheme();
  const salto = useSalto(chave);
  const trancado = estado === 'trancado';
  const imagem = <ImagemDoPremio premio={premio} perfil={perfil} />;

  return (
    <Animated.View aria-hidden style={salto}>
      {estado === 'porAbrir' && <Halo />}
      <Anel metal={trancado ? METAIS.aco : metal} tamanho={MEDALHAO} espessura={6}>
        <View className={cn('size-17 items-center justify-center', trancado ? 'bg-surface-2' : 'bg-surface')}>
          {trancado && <Greyscale contrast={0.85}>{imagem}</Greyscale>}
          {estado === 'porAbrir' && <BauImpaciente />}
          {estado === 'aberto' && imagem}
        </View>
      </Anel>
      {trancado && (
        // Outside the ring, whose hole would clip it.
        <View className="absolute end-0.5 bottom-1">
          <Figura arte={ARTE.cadeado} tamanho={34} />
        </View>
      )}
      {estado === 'aberto' && (
        <View className="absolute -end-0.5 -top-0.5 size-6.5 items-center justify-center rounded-full border-2 border-surface bg-accent">
          <Icon name="visto" size={14} color={tokens.onAccent} />
        </View>
      )}
      <Faiscas chave={chave} quantas={14} raio={70} tamanho={9} />
    </Animated.View>
  );
}
