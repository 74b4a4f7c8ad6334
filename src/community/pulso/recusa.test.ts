/*
 * Checks the wording of a refused message against the Portuguese catalogue itself, so rewording a
 * text there doesn't break the tests.
 */
import pt from '@/catalogues/pt.json';
import { createTranslators } from '@/core/i18n/translator';
import { textosDaRecusa } from './recusa';

const t = createTranslators('pt', pt)('comunidade');
const { pulso, erros, preco } = pt.comunidade;

test('the gravest finding gives the title, whatever their order', () => {
  const titulo = (...achados: ('telefone' | 'pagamento-fora')[]) =>
    textosDaRecusa({ erro: undefined, achados }, t).titulo;
  // The phone number comes first in the list, yet the payment title wins. With no findings the
  // general title is used.
  expect(titulo('telefone', 'pagamento-fora')).toBe(pulso.apanhado.pagamentoFora);
  expect(titulo()).toBe(pulso.recusa.titulo);
});

// A text written for the room wins over the general one, as with linkExterno. A key that names a
// group and not a text, or no key at all, falls back to naoDeu.
test.each([
  ['comunidade.contactos.linkExterno', pulso.recusa.linkExterno],
  ['comunidade.erros.demasiadoDepressa', erros.demasiadoDepressa],
  ['comunidade.preco.pedidoNaSala', preco.pedidoNaSala],
  ['comunidade.erros.naoDeu', pulso.recusa.naoDeu],
  ['comunidade.erros', pulso.recusa.naoDeu],
  [undefined, pulso.recusa.naoDeu],
])('the body for %s', (erro, corpo) => {
  expect(textosDaRecusa({ erro, achados: [] }, t).corpo).toBe(corpo);
});
