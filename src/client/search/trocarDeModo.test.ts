import { trocarDeModo } from './trocarDeModo';

const nomes = ['index', 'procurar', 'mais', 'lista'];
const visitas = (...keys: string[]) => keys.map((key) => ({ type: 'route', key }));
const estado = { routes: nomes.map((name) => ({ name, key: name })), index: 3, history: visitas(...nomes) };

test('switching leaves a single search screen in the history, at its end', () => {
  expect(trocarDeModo(estado, 'procurar')).toMatchObject({
    index: 1,
    history: visitas('index', 'mais', 'procurar'),
  });
  expect(trocarDeModo(estado, 'outra')).toBeNull();
});
