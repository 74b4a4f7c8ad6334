import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { RowStates, useRowState } from './useRowState';

test('a row that comes back finds its state, even a change that ended after it had left', async () => {
  const states = new Map();
  const wrapper = ({ children }: { children: ReactNode }) => <RowStates value={states}>{children}</RowStates>;
  const row = (key: string) => renderHook(() => useRowState(key, 0), { wrapper });

  const first = await row('a');
  const [, change] = first.result.current;
  await first.unmount();
  await act(() => change((votes) => votes + 1));

  expect((await row('a')).result.current[0]).toBe(1);
  expect((await row('b')).result.current[0]).toBe(0);
});
