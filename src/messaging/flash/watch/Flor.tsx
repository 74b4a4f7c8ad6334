import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { settings } from '@/core/settings';

const PASSO_A_ABRIR_MS = 64;
const PASSO_A_FECHAR_MS = 48;

const FRAMES = Array.from(
  { length: 12 },
  (_, index) => `${settings.webOrigin}/sentinela/frame-${String(index + 1).padStart(2, '0')}.webp`,
);

/** The lotus, opening or closing a frame at a time. All frames stay mounted, so that none flickers in. */
export function Flor({ aberta, carregada }: { aberta: boolean; carregada: boolean }) {
  const alvo = aberta ? FRAMES.length - 1 : 0;
  const [frame, setFrame] = useState(alvo);
  const [conhecida, setConhecida] = useState(carregada);
  if (carregada && !conhecida) {
    setConhecida(true);
    setFrame(alvo);
  }

  const chegou = frame === alvo;
  useEffect(() => {
    if (chegou) return;
    const timer = setInterval(
      () => setFrame((atual) => atual + Math.sign(alvo - atual)),
      alvo === 0 ? PASSO_A_FECHAR_MS : PASSO_A_ABRIR_MS,
    );
    return () => clearInterval(timer);
  }, [alvo, chegou]);

  return FRAMES.map((uri, index) => (
    <Image
      key={uri}
      source={{ uri }}
      accessibilityLabel=""
      contentFit="contain"
      cachePolicy="memory-disk"
      style={[StyleSheet.absoluteFill, { opacity: index === frame ? 1 : 0 }]}
    />
  ));
}
