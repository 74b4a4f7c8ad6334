import { device } from '@test/device';
import { MINUTE_MS } from '@/rules/time/units';
import { pedirLocalizacao } from './localizacao';

const PORTO = { latitude: 41.15, longitude: -8.61 };
const LISBOA = { latitude: 38.72, longitude: -9.14 };

test.each([
  ['a recent place is near enough', 9, PORTO, LISBOA],
  ['an older one gives way to where the phone is now', 11, PORTO, PORTO],
  ['an older one is better than none', 11, null, LISBOA],
])('%s', async (_, minutes, now, found) => {
  device.location.coords = now;
  device.location.lastKnown = { coords: LISBOA, timestamp: Date.now() - minutes * MINUTE_MS };
  expect(await pedirLocalizacao()).toEqual({ lat: found.latitude, lng: found.longitude });
});
