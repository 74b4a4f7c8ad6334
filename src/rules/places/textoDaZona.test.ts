import { normalizeZone, pareceMorada } from './textoDaZona';

test('zones compare without accents, case or extra blanks', () => {
  expect(normalizeZone('  São João da  Madeira ')).toBe('sao joao da madeira');
});

test.each([
  ['Rua de Santa Catarina', true],
  ['Porto E Av. da Boavista', true],
  ['Lisboa; Calçada do Combro', true],
  ['Lisboa 2', true],
  ['n.º um', true],
  ['no centro', true],
  ['Porto, Matosinhos', false],
  ['Braga e Guimarães', false],
  ['Aveiro / Estremoz / Nogueira', false],
  [null, false],
])('%s looks like an address: %s', (texto, esperado) => {
  expect(pareceMorada(texto)).toBe(esperado);
});
