import { act, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import type { TestInstance } from 'test-renderer';
import pt from '@/catalogues/pt.json';
import { supabase } from '@/core/backend/supabase';
import { settings } from '@/core/settings';
import { storage } from '@/platform/storage';
import { ROUTES, visitOf } from '../e2e/routes';
import { backendUrl } from '../server/testing/backend';
import { startTestBackend } from '../server/testing/backendProcess';
import { nodeFetch } from './keepFetch';
import { collapsed, layOut, misread, preparePhone } from './layout';

// The router's test kit swaps Reanimated for a stub without shared values.
jest.mock('react-native-reanimated/mock', () => jest.requireActual('react-native-reanimated'));
jest.mock('@/core/backend/broadcast', () => ({ subscribeToBroadcast: () => () => {} }));
jest.mock('expo-gl', () => ({ GLView: 'GLView' }));
jest.mock('@/globe/sheets/usePinceis', () => {
  const { pincelFalso } = require('@/globe/testing/pincelFalso');
  const pinceis = { pixel: 1, marcas: pincelFalso, nomes: pincelFalso };
  return { usePinceis: () => pinceis };
});
// A list draws no rows until it has been measured.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (height: number) => () => ({ x: 0, y: 0, width: 390, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(844),
    measureFirstChildLayout: box(844),
    measureItemLayout: box(120),
  };
});

// Hermes has none of these, and the libraries must do without them too.
for (const name of ['RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale']) {
  Reflect.deleteProperty(Intl, name);
}

/** Addresses that only lead to another screen. */
const FORWARDS = ['/app-return', '/m/[slug]', '/comunidade/noticias', '/comunidade/perguntas'];

const QUIET_ROUNDS = 3;

let stopBackend: Awaited<ReturnType<typeof startTestBackend>>;
let problems: string[] = [];
const requests: Promise<unknown>[] = [];

/** A slow render outlasts a kept connection, which would then fail the next request. */
function fetchAfresh(url: string, init?: RequestInit) {
  const headers = new Headers(init?.headers);
  headers.set('connection', 'close');
  return nodeFetch(url, { ...init, headers });
}

/** Sends the app's requests to the test backend. The body is read here, as the fake clock cannot wait for it. */
async function relay(url: string, init?: RequestInit) {
  const response = await fetchAfresh(url.replace(settings.webOrigin, backendUrl()), init);
  if (!response.ok) problems.push(`${response.status} from ${url}`);
  return new Response((await response.text()) || null, response);
}

/** Lets time pass and measures what asks to be, until the app has stopped sending requests. */
async function settle() {
  const told = new WeakMap<TestInstance, string>();
  for (let quiet = 0; quiet < QUIET_ROUNDS; quiet = requests.length > 0 ? 0 : quiet + 1) {
    await act(() => Promise.allSettled(requests.splice(0)));
    await act(() => jest.advanceTimersByTimeAsync(50));
    await act(() => {
      for (const [node, layout] of layOut(screen.container)) {
        const size = `${layout.width} ${layout.height}`;
        if (!node.props.onLayout || told.get(node) === size) continue;
        told.set(node, size);
        node.props.onLayout({ nativeEvent: { layout }, persist() {} });
      }
    });
  }
}

beforeAll(async () => {
  [stopBackend] = await Promise.all([startTestBackend(), preparePhone()]);
  globalThis.fetch = (url, init) => {
    if (!String(url).startsWith(settings.webOrigin)) return fetchAfresh(String(url), init);
    const request = relay(String(url), init);
    requests.push(request);
    return request;
  };
}, 180_000);

afterAll(async () => {
  await supabase.auth.stopAutoRefresh();
  await stopBackend?.();
});

afterEach(() => jest.useRealTimers());

test.each(ROUTES)('$path mounts with its data', async (route) => {
  const { user, address } = await visitOf(route);
  await (user ? supabase.auth.setSession(user.session) : supabase.auth.signOut({ scope: 'local' }));
  await storage.setItem('quorela.perms_onboarded', '1');
  problems = [];

  const app = await renderRouter('./src/routes', { initialUrl: address });
  await settle();

  expect(problems).toEqual([]);
  expect(screen.queryByTestId('carregando')).toBeNull();
  expect(screen.queryByText(pt.comum.erroCarregar)).toBeNull();
  expect(app.getPathname() !== address).toBe(FORWARDS.includes(route.path));
  expect(collapsed(screen.container)).toEqual([]);
  expect(misread(screen.container)).toEqual([]);
});
