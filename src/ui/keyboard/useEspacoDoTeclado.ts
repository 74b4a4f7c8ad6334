import { use, useEffect, useState } from 'react';
import { Dimensions, Keyboard } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { keyboardIncludesSystemBar } from '@/platform/display/keyboard';

/**
 * The room a composer needs above the system's bottom bar while the keyboard is open: the part of the keyboard that
 * the system did not make up for by shrinking the window. So one rule serves phones that resize and phones that cover.
 */
export function useEspacoDoTeclado(): number {
  const [coberto, setCoberto] = useState(0);
  const insets = use(SafeAreaInsetsContext);
  const barra = keyboardIncludesSystemBar && insets ? insets.bottom : 0;

  useEffect(() => {
    let semTeclado = Dimensions.get('window');
    const virou = Dimensions.addEventListener('change', () => {
      const janela = Dimensions.get('window');
      // A keyboard leaves the width as it is.
      if (janela.width !== semTeclado.width) semTeclado = janela;
    });
    const abriu = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      const encolheu = semTeclado.height - Dimensions.get('window').height;
      setCoberto((endCoordinates?.height ?? 0) - encolheu);
    });
    const fechou = Keyboard.addListener('keyboardDidHide', () => {
      semTeclado = Dimensions.get('window');
      setCoberto(0);
    });
    return () => {
      virou.remove();
      abriu.remove();
      fechou.remove();
    };
  }, []);

  return Math.max(0, Math.round(coberto - barra));
}
