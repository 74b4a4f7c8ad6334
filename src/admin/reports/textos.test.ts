import { fraseDoReembolso, situacaoDoDinheiro } from './reembolso';
import { idadeDaDenuncia, linhaDaDecisao, resumoDasAbertas } from './textos';

test('last night is yesterday, however few hours ago', () => {
  expect(idadeDaDenuncia(new Date(2026, 2, 4, 23).toISOString(), new Date(2026, 2, 5, 1).getTime())).toBe(
    'ontem',
  );
});

test('what a report lacks is left out', () => {
  const vazia = { id: 'd', bookingId: 'b', createdAt: null };
  expect(resumoDasAbertas([vazia], 0)).toBe('');
  expect(linhaDaDecisao(vazia)).toBe('Tratada — fechada antes de haver registo de quem decide.');
  expect(fraseDoReembolso(vazia)).toBe('Reembolso feito.');
  expect(situacaoDoDinheiro({ ...vazia, payStatus: 'refunded' }, 0)).toEqual({
    frase: 'Marcação já reembolsada.',
  });
});

test.each([
  [{ payStatus: 'paid', pagoCents: 6000 }, 'Reembolsar 60,00 €'],
  [{ payStatus: 'paid', grupo: true }, undefined],
  [{ payStatus: 'released' }, undefined],
] as const)('the refund on offer for %j', (campos, botao) => {
  expect(situacaoDoDinheiro({ id: 'd', bookingId: 'b', ...campos }, 0)?.oferta?.botao).toBe(botao);
});
