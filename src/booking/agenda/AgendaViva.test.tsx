/*
 * Drives the agenda through its buttons, a simulated drag and spied hooks, with fake timers and a
 * clock set to noon UTC on 10 December 2026. A test mounts the agenda, acts, lets time pass so
 * that animations can end, then reads the month heading or the text of the open day. A test that
 * needs a requested day must call `medir` after `montar`, because that day opens on the first
 * layout.
 */
import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import * as backButton from '@/platform/backButton';
import { DAY_MS, MINUTE_MS } from '@/rules/time/units';
import * as returns from '@/ui/activity/useAoVoltar';
import { AgendaViva } from './AgendaViva';
import { indiceDoMes } from './mes';

const esperar = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const premir = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const mes = () => screen.getByRole('heading');
/**
 * No layout engine runs here, so the size is reported by hand. The width must not be 0, or the
 * agenda ignores the event.
 */
const medir = (height: number) =>
  fireEvent(screen.getByTestId('agenda-viva'), 'layout', { nativeEvent: { layout: { width: 350, height } } });

/**
 * `renderDia` comes after the spread, so a test cannot replace it, and its text tells which day is
 * open.
 */
const montar = (props?: Partial<ComponentProps<typeof AgendaViva>>) =>
  renderWithProviders(
    <AgendaViva contagens={{}} {...props} renderDia={(dia) => <Text>{`Dentro de ${dia}`}</Text>} />,
  );

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-12-10T12:00:00Z') }));
afterEach(() => jest.useRealTimers());

// The second press arrives before any time has passed and is dropped: the heading stops at
// January, not February.
it('turns one month for two quick presses of an arrow', async () => {
  await montar();
  await premir('Mês seguinte');
  await premir('Mês seguinte');
  await esperar(2000);
  expect(mes()).toHaveTextContent('Janeiro de 2027');
});

const arrastar = async (translationY: number, velocityY: number) => {
  const dedo = { translationY, velocityY };
  // The empty event begins the gesture; the rest repeat one distance and speed until it ends.
  await act(async () => fireGestureHandler(getByGestureTestId('arrasto-da-folha'), [{}, dedo, dedo, dedo]));
  await esperar(1000);
  await esperar(1000);
};

// Speed alone turns the sheet after 20 points, distance alone after 180, and 60 slow points do
// neither. Upward movement is negative and leads to the next month.
it.each([
  ['a flick up', -20, -900, 'Janeiro de 2027'],
  ['a long drag down', 180, 0, 'Novembro de 2026'],
  ['a short, slow drag', -60, 0, 'Dezembro de 2026'],
])('after %s', async (_, translationY, velocityY, esperado) => {
  await montar();
  await arrastar(translationY, velocityY);
  expect(mes()).toHaveTextContent(esperado);
  // Hidden elements are included so that a lifted sheet left behind is found even when it is
  // hidden from screen readers.
  expect(screen.queryByTestId('folha-levantada', { includeHiddenElements: true })).toBeNull();
});

it('opens a requested day, walks into the next month, and closes on the back button until the next look', async () => {
  const useAoVoltar = jest.spyOn(returns, 'useAoVoltar');
  const onBackButton = jest.spyOn(backButton, 'onBackButton');
  await montar({ diaPedido: '2027-01-31' });
  await medir(600);
  await premir('Dia seguinte');
  expect(screen.getByText('Dentro de 2027-02-01')).toBeOnTheScreen();

  // Runs the callback registered last, as a press of the system's back button would.
  await act(async () => onBackButton.mock.lastCall?.[0]());
  await esperar(300);
  // A second layout must not open the requested day again; only the first one does.
  await medir(500);
  expect(screen.queryByText(/Dentro de/)).toBeNull();
  expect(mes()).toHaveTextContent('Fevereiro de 2027');

  // The latest callback saw no open day, so it opens the requested one, not the day last visited.
  await act(async () => useAoVoltar.mock.lastCall?.[0]());
  expect(screen.getByText('Dentro de 2027-01-31')).toBeOnTheScreen();
});

it('goes back to its first month and no further: not in an open day, by the arrow or by a drag', async () => {
  await montar({ primeiroMes: indiceDoMes('2026-11-01'), diaPedido: '2026-11-02' });
  await medir(600);
  await premir('Dia anterior');
  expect(screen.getByText('Dentro de 2026-11-01')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Dia anterior' })).toBeDisabled();

  await premir('Fechar o dia');
  await esperar(300);
  expect(screen.getByRole('button', { name: 'Mês anterior' })).toBeDisabled();
  await arrastar(180, 900);
  expect(mes()).toHaveTextContent('Novembro de 2026');
  // Shows that the refused drag did not leave the gesture stuck.
  await arrastar(-20, -900);
  expect(mes()).toHaveTextContent('Dezembro de 2026');
});

it('follows the day that begins while it is open', async () => {
  await montar();
  const ontem = { name: 'Dia 10, sem marcações, passado' };
  expect(screen.queryByRole('button', ontem)).toBeNull();
  // This moves the clock without running timers; the minute that follows lets the agenda notice
  // the new date.
  jest.setSystemTime(Date.now() + DAY_MS);
  await esperar(MINUTE_MS);
  expect(screen.getByRole('button', ontem)).toBeOnTheScreen();
});
