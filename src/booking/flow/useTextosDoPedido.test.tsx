import { Providers } from '@test/renderWithProviders';
import { renderHook } from '@testing-library/react-native';
import { HOUR_MS } from '@/rules/time/units';
import { useTextosDoPedido } from './useTextosDoPedido';

const textosDe = async (nome: string | null) =>
  (await renderHook(() => useTextosDoPedido(nome), { wrapper: Providers })).result.current;

it('has a sentence for every refusal, known or not', async () => {
  const { recusa } = await textosDe('Marta Simões');
  expect(recusa('ocupado')).toBe('Essa hora foi ocupada. Escolhe outra.');
  expect(recusa('contactos')).toMatch(/contactos/i);
  for (const code of ['servidor', 'constructor']) {
    expect(recusa(code)).toBe('Não foi possível marcar. Tenta novamente.');
  }
  expect(recusa(undefined)).toMatch(/^Ficámos sem resposta/);
});

it('reads well for a therapist without a name', async () => {
  const { enviado, pagasDepois, prazo } = await textosDe('  ');
  expect(enviado).toBe('Pedido enviado ✓');
  expect(pagasDepois).toMatch(/^Ainda não pagas nada/);
  expect(prazo(2 * HOUR_MS, 0)).toMatch(/^O massagista tem até 2 horas/);
});
