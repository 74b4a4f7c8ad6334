import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, createRef } from 'react';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { tocar } from '@/platform/haptics';
import { ThemeProvider } from '@/ui/theme/ThemeProvider';
import type { ComandosDoGlobo } from './engine/comandos';
import { Globo3D } from './Globo3D';
import { glFalso } from './testing/glFalso';
import { FARO, terrasDe } from './testing/lugares';

jest.mock('expo-gl', () => ({
  GLView: (props: object) => require('react').createElement('GLView', { ...props, testID: 'gl' }),
}));
jest.mock('./sheets/usePinceis', () => {
  const { pincelFalso } = require('./testing/pincelFalso');
  const pinceis = { pixel: 1, marcas: pincelFalso, nomes: pincelFalso };
  return { usePinceis: () => pinceis };
});
jest.mock('@/platform/haptics');
jest.mock('@/ui/activity/useEcraAtivo', () => ({ useEcraAtivo: () => true }));

const passar = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const gesto = (id: string, x: number, y: number) =>
  act(() =>
    fireGestureHandler(
      getByGestureTestId(id),
      [State.BEGAN, State.ACTIVE, State.END].map((state) => ({ state, x, y })),
    ),
  );

test('on a phone the globe draws, answers touches with the latest callbacks and stops when it is gone', async () => {
  jest.useFakeTimers();
  const comandos = createRef<ComandosDoGlobo>();
  const terras = terrasDe({ ...FARO, nome: 'Faro', gente: 3 });
  const [quadros, antigo, onToque, onZona] = [jest.fn(), jest.fn(), jest.fn(), jest.fn()];
  const ecra = (props: ComponentProps<typeof Globo3D>) => (
    <GestureHandlerRootView>
      <ThemeProvider>
        <Globo3D
          ref={comandos}
          vistaInicial={{ ...FARO, zoom: 10 }}
          rodarSozinho={false}
          terras={terras}
          {...props}
        />
      </ThemeProvider>
    </GestureHandlerRootView>
  );

  await render(ecra({ onToque: antigo }));
  await fireEvent(screen.getByTestId('gl'), 'contextCreate', glFalso({ endFrameEXP: quadros }));
  await passar(100);
  await screen.rerender(ecra({ onToque, onZona, eu: FARO }));

  await gesto('globo-longo', 195, 210);
  expect(onZona).toHaveBeenCalledWith(expect.objectContaining({ chave: 'distrito:02' }));
  expect(tocar).toHaveBeenCalledWith('medio');

  await gesto('globo-toque', 195, 235);
  await passar(1200);
  expect(antigo).not.toHaveBeenCalled();
  expect(onToque).toHaveBeenCalledWith(expect.objectContaining({ tipo: 'terra', nome: 'Faro' }));
  expect(comandos.current?.vista().zoom).toBe(70);

  comandos.current?.irPara({ lon: 0, lat: 0, zoom: 1 }, true);
  await screen.unmount();
  quadros.mockClear();
  await passar(5000);
  expect(quadros).not.toHaveBeenCalled();
});
