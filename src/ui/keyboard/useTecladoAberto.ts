import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

export function useTecladoAberto(): boolean {
  const [aberto, setAberto] = useState(false);

  useEffect(() => {
    const abriu = Keyboard.addListener('keyboardDidShow', () => setAberto(true));
    const fechou = Keyboard.addListener('keyboardDidHide', () => setAberto(false));
    return () => {
      abriu.remove();
      fechou.remove();
    };
  }, []);

  return aberto;
}
