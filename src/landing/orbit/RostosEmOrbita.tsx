import { useRouter } from 'expo-router';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useScreenReader } from '@/platform/accessibility/screenReader';
import { useAsync } from '@/ui/data/useAsync';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { FixedText } from '@/ui/theme/textScale';
import { useCompacto } from '../kit/Coluna';
import { Aura } from '../kit/fundos';
import { useVisivelNoEcra } from '../scroll/useVisivelNoEcra';
import { lerRostos } from './api';
import { BolhaDaOrbita } from './BolhaDaOrbita';
import { Disco, RostoNoDisco, SeloNoDisco } from './Disco';
import { anguloDeRepouso, palcoDe } from './geometria';
import type { Rosto } from './rostos';
import { useOrbita } from './useOrbita';

/** Real therapists, drawn at random, around the product's mark. */
export function RostosEmOrbita() {
  const t = useTranslations();
  const { data: pessoas } = useAsync(lerRostos);
  if (!pessoas?.length) return null;
  return (
    <Orbita
      pessoas={pessoas}
      centro={t('home.trust.rostos')}
      verPerfil={t('clienteExtra.saved.viewProfile')}
    />
  );
}

function Orbita({ pessoas, centro, verPerfil }: { pessoas: Rosto[]; centro: string; verPerfil: string }) {
  const router = useRouter();
  const { tokens } = useTheme();
  const comLeitor = useScreenReader();
  const [largura, setLargura] = useState(0);
  const { lado, raio, disco, aura, margem } = palcoDe(largura, useCompacto());
  const { visivel, alvo } = useVisivelNoEcra(margem);
  const { volta, escolhido, escolher, rodarSeParada } = useOrbita(visivel);
  const emDestaque = pessoas.find(({ id }) => id === escolhido);
  const abrir = (id: string) => router.push(`/cliente/massagista/${id}`);

  function medir({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // A browser lays a screen that was left out at no width.
    if (layout.width > 0) setLargura(layout.width);
  }

  return (
    <View onLayout={medir} testID="orbita" className="mt-10 items-center">
      {lado > 0 && (
        <View ref={alvo} className="items-center justify-center" style={{ width: lado, height: lado }}>
          <Aura cor={tokens.primaryTint} diametro={aura} />
          <View aria-hidden className="pointer-events-none" style={StyleSheet.absoluteFill}>
            <Svg width={lado} height={lado}>
              <Circle
                cx="50%"
                cy="50%"
                r={raio - 0.5}
                fill="none"
                stroke={tokens.line}
                strokeDasharray="3 3"
              />
            </Svg>
          </View>
          <FixedText>
            <Disco diametro={disco} mostra={emDestaque?.id}>
              {emDestaque ? (
                <RostoNoDisco
                  rosto={emDestaque}
                  diametro={disco}
                  verPerfil={verPerfil}
                  onPress={() => abrir(emDestaque.id)}
                />
              ) : (
                <SeloNoDisco texto={centro} diametro={disco} onPress={rodarSeParada} />
              )}
            </Disco>
          </FixedText>
          {pessoas.map((rosto, indice) => (
            <BolhaDaOrbita
              key={rosto.id}
              rosto={rosto}
              angulo={anguloDeRepouso(indice, pessoas.length)}
              raio={raio}
              volta={volta}
              escolhida={rosto.id === escolhido}
              dica={comLeitor ? verPerfil : undefined}
              onPress={() => (comLeitor || rosto.id === escolhido ? abrir(rosto.id) : escolher(rosto.id))}
            />
          ))}
        </View>
      )}
    </View>
  );
}
