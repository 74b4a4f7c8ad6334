import { render, screen } from '@testing-library/react-native';
import * as backButton from '@/platform/backButton';
import { Button } from '../Button';
import { ThemeProvider } from '../theme/ThemeProvider';
import { BeneathDialogs, HoldingDialog } from './HoldingDialog';

const inReach = () =>
  screen
    .queryAllByRole('button')
    .map((button) => button.props['aria-label'] ?? button.props.accessibilityLabel);

function App({ dialogs }: { dialogs: number[] }) {
  return (
    <>
      <BeneathDialogs>
        <Button label="screen" onPress={jest.fn()} />
      </BeneathDialogs>
      {dialogs.map((level) => (
        <HoldingDialog key={level} label="dialog" level={level} className="" style={null}>
          <Button label={`dialog ${level}`} onPress={jest.fn()} />
        </HoldingDialog>
      ))}
    </>
  );
}

test('only the topmost dialog can be reached, and "back" does nothing beneath it', async () => {
  const stop = jest.fn();
  const onBackButton = jest.spyOn(backButton, 'onBackButton').mockReturnValue(stop);
  await render(<App dialogs={[41, 40]} />, { wrapper: ThemeProvider });
  expect(inReach()).toEqual(['dialog 41']);
  expect(onBackButton).toHaveBeenCalledTimes(2);

  await screen.rerender(<App dialogs={[40]} />);
  expect(inReach()).toEqual(['dialog 40']);

  await screen.rerender(<App dialogs={[]} />);
  expect(inReach()).toEqual(['screen']);
  expect(stop).toHaveBeenCalledTimes(2);
});
