import { device } from '@test/device';
import * as Location from 'expo-location';
import { MINUTE_MS } from '@/rules/time/units';
import { pedirLocalizacao } from './localizacao';

const PORTO = { latitude: 41.15, longitude: -8.61 };
const LISBOA = { latitude: 38.72, longitude: -9.14 };

test.each([
  ['a recent place is near enough', 9, LISBOA],
  ['an older one gives way to where the phone is now', 11, PORTO],
])('%s', async (_, minutes, found) => {
  device.location.coords = PORTO;
  device.location.lastKnown = { coords: LISBOA, timestamp: Date.now() - minutes * MINUTE_MS };
  expect(await pedirLocalizacao()).toEqual({ lat: found.latitude, lng: found.longitude });
});

test('an older place does not wait long for a fix that never comes', async () => {
  jest.useFakeTimers();
  jest.spyOn(Location, 'getCurrentPositionAsync').mockReturnValue(new Promise(() => {}));
  device.location.lastKnown = { coords: LISBOA, timestamp: Date.now() - 11 * MINUTE_MS };
  const posicao = pedirLocalizacao();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await posicao).toEqual({ lat: LISBOA.latitude, lng: LISBOA.longitude });
});
