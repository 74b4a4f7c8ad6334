import { device } from '@test/device';
import { backend, withStatus } from '@test/fakeBackend';
import { Providers } from '@test/renderWithProviders';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { MOCK_DENUNCIAS } from './samples';
import { useDenuncias } from './useDenuncias';

const POST = 'POST /api/app/admin/denuncias';

const closed = MOCK_DENUNCIAS.map((denuncia) => ({ ...denuncia, status: 'dismissed' }));

test.each([
  ['inactive', withStatus(500), 'Sem resposta'],
  ['background', { reports: [] }, 'Não foi possível fechar a denúncia'],
  ['background', { reports: closed }, undefined],
] as const)(
  'a close without an answer is sent as soon as the app is %s, and told by what is stored',
  async (state, treated, told) => {
    backend.on('GET /api/app/admin/denuncias', ({ query }) =>
      query.has('estado') ? treated : { reports: MOCK_DENUNCIAS },
    );
    backend.on(POST, withStatus(500));
    const { result } = await renderHook(() => useDenuncias('abertas'), { wrapper: Providers });
    await act(() => {
      for (const denuncia of MOCK_DENUNCIAS) result.current.casoDe(denuncia).fechar('dismissed');
    });
    await act(() => device.setAppState(state));

    const [first = { id: '' }] = MOCK_DENUNCIAS;
    await waitFor(() => expect(result.current.casoDe(first).pendente).toBeUndefined());
    await act(() => device.setAppState('active'));
    expect(device.alerts.at(-1)?.text.split('\n')[0]).toBe(told);
    expect(backend.sent(POST)).toHaveLength(MOCK_DENUNCIAS.length);
  },
);
