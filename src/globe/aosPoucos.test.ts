import { aosPoucos } from './aosPoucos';

test('a job gives way after ten milliseconds, takes longer after a long wait, and can be cancelled', () => {
  jest.useFakeTimers();
  let passos = 0;
  function* trabalho() {
    for (passos = 0; passos < 14; yield) {
      passos++;
      jest.setSystemTime(Date.now() + 4);
    }
  }
  const onFim = jest.fn();

  aosPoucos(trabalho(), onFim)();
  jest.runAllTimers();
  expect([passos, onFim.mock.calls.length]).toEqual([3, 0]);

  aosPoucos(trabalho(), onFim);
  jest.setSystemTime(Date.now() + 500);
  jest.runOnlyPendingTimers();
  expect([passos, onFim.mock.calls.length]).toEqual([13, 0]);
  jest.runAllTimers();
  expect([passos, onFim.mock.calls.length]).toEqual([14, 1]);
});
