import { use, useEffect, useState } from 'react';
import { Keyboard, type KeyboardMetrics, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { keyboardReach } from '@/platform/display/keyboard';

/** The open keyboard, if any. */
export function useTeclado(): KeyboardMetrics | null {
  const [teclado, setTeclado] = useState<KeyboardMetrics | null>(null);

  useEffect(() => {
    const abriu = Keyboard.addListener('keyboardDidShow', (evento) => setTeclado(evento.endCoordinates));
    const fechou = Keyboard.addListener('keyboardDidHide', () => setTeclado(null));
    return () => {
      abriu.remove();
      fechou.remove();
    };
  }, []);

  return teclado;
}

/** The room a composer needs above the system's bottom bar while the keyboard is open. No phone shrinks its window for one. */
export function useEspacoDoTeclado(): number {
  const teclado = useTeclado();
  const { height } = useWindowDimensions();
  const barra = use(SafeAreaInsetsContext)?.bottom ?? 0;
  return teclado ? Math.max(0, Math.round(keyboardReach(teclado, height, barra))) : 0;
}
