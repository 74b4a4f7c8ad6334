import { useEffect, useState } from 'react';
import { Dimensions, Keyboard } from 'react-native';

const alturaDaJanela = () => Dimensions.get('window').height;

/**
 * The room a composer needs under it while the keyboard is open: the part of the keyboard that the system
 * did not make up for by shrinking the window. So one rule serves phones that resize and phones that cover.
 */
export function useEspacoDoTeclado(): number {
  const [espaco, setEspaco] = useState(0);

  useEffect(() => {
    let semTeclado = alturaDaJanela();
    const abriu = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      const encolheu = semTeclado - alturaDaJanela();
      setEspaco(Math.max(0, Math.round((endCoordinates?.height ?? 0) - encolheu)));
    });
    const fechou = Keyboard.addListener('keyboardDidHide', () => {
      semTeclado = alturaDaJanela();
      setEspaco(0);
    });
    return () => {
      abriu.remove();
      fechou.remove();
    };
  }, []);

  return espaco;
}
