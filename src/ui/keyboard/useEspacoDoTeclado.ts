import { use, useEffect, useState } from 'react';
import { Keyboard, type KeyboardMetrics, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { keyboardReach } from '@/platform/display/keyboard';

/** The room a composer needs above the system's bottom bar while the keyboard is open. No phone shrinks its window for one. */
export function useEspacoDoTeclado(): number {
  const [teclado, setTeclado] = useState<KeyboardMetrics | null>(null);
  const { height } = useWindowDimensions();
  const barra = use(SafeAreaInsetsContext)?.bottom ?? 0;

  useEffect(() => {
    const abriu = Keyboard.addListener('keyboardDidShow', (evento) => setTeclado(evento.endCoordinates));
    const fechou = Keyboard.addListener('keyboardDidHide', () => setTeclado(null));
    return () => {
      abriu.remove();
      fechou.remove();
    };
  }, []);

  return teclado ? Math.max(0, Math.round(keyboardReach(teclado, height, barra))) : 0;
}
