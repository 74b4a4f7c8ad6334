import { escolhaValida } from './escolha';
import { MOLDURAS, molduraPorId } from './molduras';
import { PELES } from './peles';

it.each([
  ['teal', [], 'teal'],
  ['ouro', [], 'simples'],
  ['ouro', ['ouro'], 'ouro'],
  ['rubi', ['rubi'], 'simples'],
  [null, [], 'simples'],
])('wearing the frame %p with %p unlocked shows %p', (id, desbloqueados, usada) => {
  expect(escolhaValida(id, MOLDURAS, desbloqueados, 'simples')).toBe(usada);
});

it('never unlocks a frame by earning the skin of the same id', () => {
  const partilhadas = PELES.map(({ id }) => molduraPorId(id));
  expect(partilhadas.filter(({ livre }) => !livre)).toEqual([]);
});
