import { device } from '@test/device';
import { backend, withStatus } from '@test/fakeBackend';
import { Providers } from '@test/renderWithProviders';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { MOCK_DENUNCIAS } from './samples';
import { useDenuncias } from './useDenuncias';

const POST = 'POST /api/app/admin/denuncias';

test.each(['inactive', 'background'] as const)(
  'a close is sent as soon as the app is %s, and its failure is still told',
  async (state) => {
    backend.on('GET /api/app/admin/denuncias', { reports: MOCK_DENUNCIAS });
    backend.on(POST, withStatus(500));
    const { result } = await renderHook(() => useDenuncias('abertas'), { wrapper: Providers });
    await act(() => {
      for (const denuncia of MOCK_DENUNCIAS) result.current.casoDe(denuncia).fechar('dismissed');
    });
    await act(() => device.setAppState(state));

    await waitFor(() => expect(device.alerts.at(-1)?.title).toBe('Sem resposta'));
    expect(backend.sent(POST)).toHaveLength(MOCK_DENUNCIAS.length);
  },
);
