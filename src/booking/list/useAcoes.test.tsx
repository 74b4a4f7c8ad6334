import { act, renderHook } from '@testing-library/react-native';
import { announce } from '@/platform/accessibility/screenReader';
import { showAlert } from '@/platform/alert';
import { payBooking } from '../payment/api';
import type { Marcacao } from './marcacao';
import { useAcoes } from './useAcoes';

jest.mock('@/core/i18n/useTranslations', () => ({ useTranslations: () => (key: string) => key }));
jest.mock('@/platform/accessibility/screenReader', () => ({ announce: jest.fn() }));
jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../payment/api', () => ({ payBooking: jest.fn() }));
jest.mock('./api', () => ({}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['paid', 1, 2, []],
  ['cancelled', 1, 2, []],
  ['massagista_sem_pagamentos', 1, 1, [['erro.massagistaSemPagamentos']]],
  ['error', 1, 1, [['erro.pagamento']]],
] as const)(
  'after "%s" the list is read %i time(s) at once, %i in all',
  async (outcome, now, all, alerts) => {
    jest.mocked(payBooking).mockResolvedValue(outcome);
    const reload = jest.fn();
    const { result } = await renderHook(() => useAcoes([], reload));

    await act(() => result.current.pagar({ id: 'b1' } as Marcacao));
    expect(result.current.emCurso('b1')).toEqual([]);
    expect(jest.mocked(showAlert).mock.calls).toEqual(alerts);
    expect(jest.mocked(announce).mock.calls).toEqual(outcome === 'paid' ? [['flash.pago']] : []);
    expect(reload).toHaveBeenCalledTimes(now);

    jest.advanceTimersByTime(1800);
    expect(reload).toHaveBeenCalledTimes(all);
  },
);
