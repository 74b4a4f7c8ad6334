import { destinoDoAviso, notificationData, toqueDoAviso } from './destinoDoAviso';

test.each([
  ['/comunidade/novidades/', '/novidades'],
  ['/comunidade/novidades?x=1#item', '/novidades?x=1&to=item'],
  ['https://quorela.example/admin/beta?y=2', '/admin'],
  ['/admin/beta/extra/', '/admin/beta/extra/'],
  ['https://quorela.example/cliente/marcacoes#pedido-9', '/cliente/marcacoes?to=pedido-9'],
  ['/x#a?b', '/x?to=a%3Fb'],
  ['/x#', '/x'],
  ['/', '/'],
  ['marcacoes', null],
  ['http://', null],
  ['https://quorela.example//other.host', null],
])('%s leads to %s', (url, rota) => {
  expect(destinoDoAviso(url)).toBe(rota);
});

test.each([
  [{ abrir: 'loja', versao: '1.9.9', url: '/conta' }, { rota: '/novidades' }],
  [{ abrir: 'loja', versao: '1.10' }, { rota: '/novidades' }],
  [{ abrir: 'loja', versao: '1.10.1-beta' }, { loja: true }],
  [{ abrir: 'loja', versao: 1 }, { loja: true }],
  [{ abrir: 'outra', url: '/conta' }, { rota: '/conta' }],
  [{ url: 7 }, null],
])('on version 1.10.0, %j opens %j', (data, alvo) => {
  expect(toqueDoAviso(notificationData(data), '1.10.0')).toEqual(alvo);
});
