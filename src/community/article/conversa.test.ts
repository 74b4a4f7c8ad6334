import { emFios } from './conversa';

test('the replies to a deleted comment stay in a thread of their own', () => {
  const topo = { id: 'a', responde_a: null };
  const resposta = { id: 'b', responde_a: 'a' };
  const orfa = { id: 'c', responde_a: 'deleted' };

  expect(emFios([topo, orfa, resposta])).toEqual([
    { id: 'a', topo, respostas: [resposta] },
    { id: 'deleted', topo: null, respostas: [orfa] },
  ]);
});
