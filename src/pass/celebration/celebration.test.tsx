/*
 * Checks the reward popup and useSubida by what they leave behind: haptic calls, text on screen,
 * the clipboard and the stored level. The popup tests run on fake timers, so the chest's opening
 * can be pinned to the millisecond. The hook tests render useSubida alone and go through storage,
 * where its memory between visits lives.
 */
import { device } from '@test/device';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import * as haptics from '@/platform/haptics';
import { storage, strictStorage } from '@/platform/storage';
import { premiosDoNivel } from '@/rules/pass/estrada';
import type { Premio } from '@/rules/pass/premios';
import { Recompensa } from './Recompensa';
import { useSubida } from './useSubida';

afterEach(() => {
  // The useSubida tests await storage reads on real timers, so the fake clock must not outlive the
  // popup tests.
  jest.useRealTimers();
  // Spying again on a method that is still mocked returns the same spy, so without this the haptic
  // counts would add up from test to test.
  jest.restoreAllMocks();
});

describe('the reward popup', () => {
  const NIVEL_20 = { nivel: 20, premios: premiosDoNivel(20), codigo: 'K7QM2XPD', valeAtivo: false };
  const passar = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const mostrar = () => renderWithProviders(<Recompensa aberto={NIVEL_20} aoFechar={jest.fn()} />);
  const tocarNoBau = () => fireEvent.press(screen.getByTestId('bau', { includeHiddenElements: true }));
  let impacto: jest.SpyInstance;

  beforeEach(() => {
    jest.useFakeTimers();
    impacto = jest.spyOn(haptics, 'hapticHeavy');
  });

  // The first popup goes at 800 ms, and the 500 ms after it pass the 820 mark, so a timer left
  // running would already count as an impact. The second popup is then held to the exact edge:
  // nothing at 800, one impact at 820.
  it('opens by itself after 820 ms, unless it was closed first', async () => {
    const fechada = await mostrar();
    await passar(800);
    await fechada.unmount();
    // An iPhone fades it out first.
    await passar(500);
    await mostrar();
    await passar(800);
    expect(impacto).not.toHaveBeenCalled();
    await passar(20);
    expect(impacto).toHaveBeenCalledTimes(1);
  });

  // The 2000 ms run well past 820, which shows that a tap also cancels the automatic opening.
  it('opens once, however often the chest is tapped', async () => {
    await mostrar();
    await tocarNoBau();
    expect(impacto).toHaveBeenCalledTimes(1);
    await tocarNoBau();
    await passar(2000);
    expect(impacto).toHaveBeenCalledTimes(1);
  });

  it('explains the commission and hands over the voucher', async () => {
    await mostrar();
    expect(screen.getByText(/nível 20 e com pelo menos 100 marcações.* é 4%/)).toBeOnTheScreen();
    expect(screen.getByText('Vale de 30 € para oferecer')).toBeOnTheScreen();
    expect(screen.getByText(/ativa-se quando os vales abrirem/)).toBeOnTheScreen();

    await fireEvent.press(screen.getByText('Copiar código'));
    expect(await screen.findByText('Copiado!')).toBeOnTheScreen();
    expect(device.clipboard).toBe('K7QM2XPD');
  });

  it('leaves out a reward that only a newer server knows', async () => {
    // The second entry has a familiar tipo with an unfamiliar id, so checking tipo alone would not
    // drop it. The cast is needed because the Premio type rejects these values.
    const novos = [
      { tipo: 'moldura', id: 'rubi' },
      { tipo: 'perfil', id: 'video' },
      { tipo: 'curso', id: 'anatomia' },
    ] as unknown as Premio[];
    const premios = [...novos, ...premiosDoNivel(3)];
    await renderWithProviders(<Recompensa aberto={{ ...NIVEL_20, premios }} aoFechar={jest.fn()} />);
    expect(screen.getByText('Pele Teal')).toBeOnTheScreen();
    expect(screen.queryByText(/rubi|video|anatomia/)).toBeNull();
  });
});

describe('useSubida', () => {
  // Must match the key that useSubida builds from role and user.
  const CHAVE = 'quorela.passe.nivelVisto.massagista.ana';
  const visitar = (nivel: number, userId = 'ana') =>
    renderHook(
      (props: { userId: string; nivel: number }) => useSubida('massagista', props.userId, props.nivel),
      {
        initialProps: { userId, nivel },
      },
    );

  // An empty string would become 0 through Number and look like a rise from 0, so it has to count
  // as no mark. A stored 7 is above 6 and is lowered to 6 without a celebration.
  it.each([null, '', 'abc', '6', '7'])(
    'records the level without a celebration after %p',
    async (guardado) => {
      if (guardado !== null) await storage.setItem(CHAVE, guardado);
      const { result } = await visitar(6);
      expect(result.current.de).toBeNull();
      expect(await storage.getItem(CHAVE)).toBe('6');
    },
  );

  // The mark stays at 3 after the read, so a celebration that was never closed comes back on the
  // next visit. Only visto writes 6.
  it('keeps a rise, for that user alone, until it is seen', async () => {
    await storage.setItem(CHAVE, '3');
    expect((await visitar(6, 'rui')).result.current.de).toBeNull();

    const { result } = await visitar(6);
    expect([result.current.de, await storage.getItem(CHAVE)]).toEqual([3, '3']);
    await act(result.current.visto);
    expect([result.current.de, await storage.getItem(CHAVE)]).toEqual([null, '6']);
  });

  it('leaves the mark alone when it cannot be read', async () => {
    await storage.setItem(CHAVE, '3');
    jest.spyOn(strictStorage, 'getItem').mockRejectedValueOnce(new Error('disk'));
    expect((await visitar(6)).result.current.de).toBeNull();
    expect(await storage.getItem(CHAVE)).toBe('3');
  });

  // Only the first read hangs; the one for level 2 goes to the real storage. The late answer 3
  // would be a rise against level 6, but the rerender has already cancelled that read.
  it('drops a read that a newer level overtook', async () => {
    let responder = (_: string) => {};
    jest.spyOn(strictStorage, 'getItem').mockReturnValueOnce(
      new Promise((resolve) => {
        responder = resolve;
      }),
    );
    const { result, rerender } = await visitar(6);
    await rerender({ userId: 'ana', nivel: 2 });
    await act(async () => responder('3'));
    expect(result.current.de).toBeNull();
  });
});
