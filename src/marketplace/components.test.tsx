import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { ReactElement } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import pt from '@/catalogues/pt.json';
import { LocaleContext } from '@/core/i18n/I18nProvider';
import { carteiraDe } from '@/rules/wallet/carteira';
import { ThemeProvider } from '@/ui/theme/ThemeProvider';
import { guardarGenero } from './audience/api';
import { DeclararGenero } from './audience/DeclararGenero';
import { MassagistaCard } from './card/MassagistaCard';
import { CertBadges } from './certificates/CertBadges';
import { INES } from './demo/massagistas';
import { CarteiraCard } from './wallet/CarteiraCard';

jest.mock('@/core/backend/supabase', () => ({}));
jest.mock('@/core/files/bucketUrls', () => ({ avatarUrl: (path: string | null) => path }));
jest.mock('@/core/i18n/localeStore', () => ({}));
jest.mock('./audience/api');

const show = (element: ReactElement) =>
  render(element, {
    wrapper: ({ children }) => (
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <ThemeProvider>
          <LocaleContext value={{ locale: 'pt', setLocale: jest.fn(), isRtl: false, pronta: true }}>
            {children}
          </LocaleContext>
        </ThemeProvider>
      </SafeAreaInsetsContext>
    ),
  });

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

describe("a therapist's card", () => {
  test('sums the therapist up and opens the profile', async () => {
    const push = jest.spyOn(router, 'push').mockImplementation(() => {});
    const m = {
      ...INES,
      min_price_duration: 90,
      services: [...INES.services, 'facial' as const, 'shiatsu' as const],
    };
    await show(<MassagistaCard m={m} distancia={{ km: 2.5, terra: 'Faro' }} />);

    for (const text of ['a 3 km · Faro', '· 27 avaliações', '55 € · 1 h 30', 'Relaxamento', '+2']) {
      expect(screen.getByText(text)).toBeOnTheScreen();
    }
    expect(screen.getByLabelText('4,8 de 5')).toBeOnTheScreen();
    await fireEvent.press(screen.getByRole('button'));
    expect(push).toHaveBeenCalledWith(`/cliente/massagista/${INES.id}`);
  });

  test('claims no price, rating, gender or distance that it lacks', async () => {
    const m = { ...INES, full_name: null, gender: null, price_eur: 0, review_count: 0 };
    await show(<MassagistaCard m={m} distancia={{ km: null, terra: null }} />);

    for (const text of [pt.procura.card.fallbackName, pt.procura.card.aPreparar, pt.procura.semDistancia]) {
      expect(screen.getByText(text)).toBeOnTheScreen();
    }
    expect(screen.queryByText(/€|★/)).toBeNull();
    expect(screen.queryByLabelText(pt.procura.genero.feminino)).toBeNull();
  });
});

test('the help explains every seal, and only its own button closes it', async () => {
  const { ajuda, types } = pt.massagistaCert;
  await show(<CertBadges verified={['dgert', 'desconhecido']} comAjuda />);
  await press(ajuda.abrir);
  await fireEvent(screen.getByTestId('scrim', { includeHiddenElements: true }), 'responderRelease');
  for (const { desc } of Object.values(types)) expect(screen.getByText(desc)).toBeOnTheScreen();

  await press(ajuda.fechar);
  await waitFor(() => expect(screen.queryByText(ajuda.intro)).toBeNull());
});

test('a gender is saved once chosen, after a warning for those who would rather not say', async () => {
  const textos = pt.perfil.publicoAlvo;
  const aoGuardar = jest.fn();
  await show(<DeclararGenero visivel aoFechar={jest.fn()} aoGuardar={aoGuardar} />);
  // On an iPhone it waits for the window before it to have faded.
  expect(await screen.findByRole('button', { name: textos.declarar })).toBeDisabled();

  await press(textos.naoDizer);
  expect(screen.getByText(textos.naoDizerAviso)).toBeOnTheScreen();
  await press(textos.souMulher);
  expect(screen.queryByText(textos.naoDizerAviso)).toBeNull();

  await press(textos.declarar);
  expect(guardarGenero).toHaveBeenCalledWith('feminino');
  expect(aoGuardar).toHaveBeenCalledTimes(1);
});

test('the wallet explains each line and offers to confirm the sessions given', async () => {
  const sessao = { starts_at: '2026-07-01T10:00:00Z', price_eur: 60 };
  const transferencia = { amount_cents: 4980, penalties_cents: -500, credits_cents: 0 };
  const carteira = carteiraDe(
    [
      { ...sessao, payment_status: 'paid' },
      { ...sessao, payment_status: 'released', released_at: '2026-07-13T10:00:00Z', transferencia },
      { ...sessao, payment_status: 'released', released_at: '2026-07-02T10:00:00Z' },
    ],
    'standard',
    new Date('2026-07-14T10:00:00Z'),
  );
  const textos = {
    ...pt.carteira,
    levantaEm: 'Sai dia 20.',
    chega: undefined,
    jaEnviado: undefined,
    estimado: 'estimado',
    penalizacao: (valor: string) => `menos ${valor}`,
    credito: (valor: string) => `mais ${valor}`,
  };
  const onConfirmar = jest.fn();
  await show(<CarteiraCard carteira={carteira} textos={textos} onConfirmar={onConfirmar} />);

  for (const text of ['104,60 €', `${textos.ajuda.aCaminho} Sai dia 20.`, 'menos 5,00 €']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.queryByText(/^(mais|estimado|Enviado)/)).toBeNull();
  await press(textos.confirmar);
  expect(onConfirmar).toHaveBeenCalledTimes(1);
});
