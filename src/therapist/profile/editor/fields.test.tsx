import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { Providers, renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { MOCK_USER } from '@/core/auth/mockSession';
import { TimeStepper } from '../availability/TimeStepper';
import { useFotos } from '../photos/useFotos';
import { EscolherLugar } from '../places/EscolherLugar';
import { PriceStepper } from '../services/PriceStepper';
import { lerMontra } from './api';

jest.mock('@/platform/random', () => ({
  ...jest.requireActual('@/platform/random'),
  randomUuid: () => 'id',
}));

test('a menu that fails to load fails the editor, so that no save can erase it', async () => {
  backend.on('GET /rest/v1/profiles', { full_name: 'Marta Ribeiro' });
  await expect(lerMontra('u1')).rejects.toBeDefined();
  for (const table of ['massagista_services', 'massagistas_por_link', 'massagista_photos', 'passe_resgates'])
    backend.on(`GET /rest/v1/${table}`, []);
  expect(await lerMontra('u1')).toMatchObject({ name: 'Marta Ribeiro', slug: null, photos: [], maxFotos: 8 });
});

test('a price is reported as it is typed, since saving takes no focus on a phone, but one too low only when left', async () => {
  const onChange = jest.fn();
  await renderWithProviders(<PriceStepper value={57} servico="Shiatsu" duracao="1 h" onChange={onChange} />);
  const field = screen.getByLabelText('Preço de Shiatsu 1 h em euros');
  await fireEvent.press(screen.getByLabelText('Aumentar o preço de Shiatsu 1 h'));
  await fireEvent(field, 'focus');
  await fireEvent.changeText(field, '9x99');
  await fireEvent.changeText(field, '85,50');
  for (const low of ['45', '0', '']) {
    await fireEvent.changeText(field, low);
    expect(field).toHaveDisplayValue(low);
  }
  expect(onChange.mock.calls).toEqual([[62], [999], [85]]);
  await fireEvent(field, 'blur');
  expect(field).toHaveDisplayValue('57');
  expect(onChange).toHaveBeenLastCalledWith(50);
});

test('a screen reader moves a time by half an hour', async () => {
  const onStep = jest.fn();
  await renderWithProviders(<TimeStepper value="09:00" label="Início" onStep={onStep} />);
  const event = { nativeEvent: { actionName: 'decrement' }, preventDefault() {} };
  await fireEvent(screen.getByRole('adjustable', { name: 'Início' }), 'accessibilityAction', event);
  expect(onStep).toHaveBeenCalledWith(-30);
});

function Zona() {
  const [valor, setValor] = useState('Lisboa');
  return <EscolherLugar rotulo="Zona" valor={valor} onMuda={setValor} onEscolhe={() => {}} marcador="" />;
}

describe('the place field', () => {
  const SEARCH = 'GET /api/lugares';
  const CASCAIS = { lugares: [{ nome: 'Cascais', nomeNorm: 'cascais' }] };

  const wait = () => act(() => jest.advanceTimersByTimeAsync(400));
  const asked = () => backend.sent(SEARCH).map(({ query }) => query.get('q'));
  async function type(...texts: string[]) {
    for (const text of texts) await fireEvent.changeText(screen.getByLabelText('Zona'), text);
    await wait();
  }

  beforeEach(async () => {
    jest.useFakeTimers();
    backend.on(SEARCH, CASCAIS);
    await renderWithProviders(<Zona />);
  });
  afterEach(() => jest.useRealTimers());

  test('searches once for the last locality, and a pick completes it without searching again', async () => {
    await type('Lisboa,Ca', 'Lisboa,Cas');
    await fireEvent.press(screen.getByText('Cascais'));
    await wait();
    expect(screen.getByLabelText('Zona')).toHaveDisplayValue('Lisboa, Cascais');
    expect(asked()).toEqual(['Cas']);
  });

  test('keeps searching after a pick that left the text as it was', async () => {
    await type('Cascais');
    await fireEvent.press(screen.getByText('Cascais'));
    await type('Cascai');
    expect(asked()).toEqual(['Cascais', 'Cascai']);
  });

  test('keeps its list when offline, and ignores an answer that comes too late', async () => {
    await type('Ca');
    backend.on(SEARCH, offline);
    await type('Cas');
    expect(screen.getByText('Cascais')).toBeOnTheScreen();

    const late = Promise.withResolvers<object>();
    backend.on(SEARCH, () => late.promise);
    await type('Casc');
    await type('C');
    late.resolve(CASCAIS);
    await wait();
    expect(screen.queryByText(/Cascais|A procurar/)).toBeNull();
  });
});

describe('the gallery', () => {
  const REMOVE_FILE = 'DELETE /storage/v1/object/gallery';
  const first = { id: 'a', path: 'a.jpg' };
  const photos = [first, { id: 'b', path: 'b.jpg' }];
  const mount = async () =>
    (await renderHook(() => useFotos({ avatar: null, photos }, jest.fn()), { wrapper: Providers })).result;

  test('puts back a photo that could not be removed, and keeps its file', async () => {
    backend.on('DELETE /rest/v1/massagista_photos', withStatus(500));
    backend.on('GET /rest/v1/massagista_photos', [first]);
    const gallery = await mount();
    await act(() => gallery.current.removePhoto(first));
    expect(gallery.current.fotos).toEqual(photos);
    expect(device.alerts.at(-1)?.text).toMatch(/Não foi possível remover/);
    expect(backend.sent(REMOVE_FILE)).toEqual([]);
  });

  test('takes the file back when another device has filled it', async () => {
    const path = `${MOCK_USER.id}/id.jpg`;
    device.pickedFile = { uri: 'file:a' };
    backend.on(`POST /storage/v1/object/gallery/${path}`, {});
    backend.on('POST /rest/v1/massagista_photos', withStatus(400, { message: 'galeria_cheia' }));
    backend.on('GET /rest/v1/massagista_photos', []);
    backend.on(REMOVE_FILE, []);
    const gallery = await mount();
    await act(() => gallery.current.addPhoto());
    expect(backend.sent(REMOVE_FILE)[0]?.body).toEqual({ prefixes: [path] });
    expect(device.alerts.at(-1)?.text).toContain('Máximo de 8 fotos.');
  });
});
