import { setImmediate } from 'node:timers/promises';
import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { newIntention } from '@/core/backend/intentions';
import { cancelBooking, payBooking } from './api';

const CHECKOUT = { ok: true, kind: 'url', url: 'https://pay.example/1' };
const notJson = () => new Response('<html>');

it.each([
  ['paid', CHECKOUT, 'quorela://app-return'],
  ['cancelled', CHECKOUT, 'quorela://app-return?status=cancel'],
  ['comped', { ok: true, kind: 'comped' }, null],
  ['massagista_sem_pagamentos', withStatus(400, { ok: false, error: 'massagista_sem_pagamentos' }), null],
  ['error', { ...CHECKOUT, url: '' }, null],
  ['error', notJson, null],
  ['error', offline, null],
])('a payment ends as %s (%#)', async (resultado, reply, regresso) => {
  backend.on('POST /api/app/booking/checkout', reply);
  device.hostedFlowReturn = regresso;
  expect(await payBooking(newIntention(), 'b1')).toBe(resultado);
});

it.each([
  ['paid', 'paid'],
  ['cancelled', 'none'],
])('a payment is %s when its page stays behind and the booking soon reads as %s', async (fim, estado) => {
  jest.useFakeTimers();
  backend.on('POST /api/app/booking/checkout', CHECKOUT);
  let lidas = 0;
  backend.on('GET /rest/v1/bookings', () => [{ payment_status: ++lidas > 2 ? estado : 'none' }]);
  const aoAcabar = jest.fn();
  void payBooking(newIntention(), 'b1').then(aoAcabar);
  while (aoAcabar.mock.calls.length === 0) {
    await jest.advanceTimersByTimeAsync(100);
    await setImmediate();
  }
  jest.useRealTimers();
  expect(aoAcabar).toHaveBeenCalledWith(fim);
});

it.each([
  [
    { ok: true, kind: 'reembolsado', refundCents: 0 },
    { ok: true, kind: 'reembolsado' },
  ],
  [{ ok: false, error: 'tarde' }, withStatus(409, { ok: false, error: 'tarde' })],
  [{ ok: false, error: 'estado' }, { ok: true }],
  [{ ok: false, error: 'rede' }, notJson],
  [{ ok: false, error: 'rede' }, offline],
])('a cancellation ends as %j (%#)', async (resultado, reply) => {
  backend.on('POST /api/app/booking/cancel', reply);
  expect(await cancelBooking(newIntention(), 'b1')).toEqual(resultado);
});
