import { version } from '../../../package.json';
import { CHANGELOG, type ChangelogEntry } from './entries';
import { formatarDia, itemOrder, localizedChangelog, showLink } from './localizedChangelog';
import { latestNewsId, newsCountFromId } from './newsId';
import { paginasAMostrar, paginaValida } from './paginas';

test('the notes announce this version, in both languages, and the marker counts them', () => {
  expect(CHANGELOG[0]?.version).toBe(version);
  for (const entry of CHANGELOG) expect(entry.itemsEn).toHaveLength(entry.items.length);
  expect(newsCountFromId(latestNewsId())).toBe(CHANGELOG.length);
  expect(newsCountFromId('2026-12-26')).toBe(0);
});

test('an entry is resolved with one point per item and only the pictures that exist in the language', () => {
  const shot = {
    id: 'mapa',
    ratio: 2,
    alt: 'O mapa',
    altEn: 'The map',
    before: { ratio: 1, langs: ['pt'] as const },
  };
  const entry: ChangelogEntry = {
    date: '2026-01-02',
    version: '1.2.0',
    title: 'Mapa',
    titleEn: 'Map',
    items: ['um', 'dois'],
    itemsEn: ['one', 'two'],
    points: [{ audience: 'cliente', shot }],
  };

  expect(localizedChangelog('pt-BR', [entry])[0]?.points[0]?.shot).toMatchObject({
    before: '/novidades/1.2.0/mapa-before-pt.webp',
    beforeRatio: 1,
  });
  expect(localizedChangelog('ar', [entry])).toEqual([
    {
      date: '2026-01-02',
      title: 'Map',
      items: ['one', 'two'],
      points: [
        { audience: 'cliente', shot: { now: '/novidades/1.2.0/mapa-now-en.webp', ratio: 2, alt: 'The map' } },
        null,
      ],
    },
  ]);
  expect(localizedChangelog('pt', [{ ...entry, version: undefined }])[0]?.points).toEqual([
    { audience: 'cliente' },
    null,
  ]);
});

test("a reader gets their own role's items first, and only the links they can follow", () => {
  const link = { app: '/conta', web: '/conta' } as const;
  const points = [{ audience: 'massagista', link }, { link }, { audience: 'cliente', link }, null] as const;

  expect(itemOrder(points, 'cliente')).toEqual([2, 1, 3, 0]);
  expect(itemOrder(points)).toEqual([0, 1, 2, 3]);
  expect(points.map((point) => showLink(point, 'cliente'))).toEqual([false, true, true, false]);
  expect(points.some((point) => showLink(point))).toBe(false);
});

test('a day shows its year only when that is not the current one', () => {
  expect(formatarDia(`${new Date().getUTCFullYear()}-03-01`, 'pt-PT')).toBe('1 de março');
  expect(formatarDia('2020-03-01', 'en-GB')).toBe('1 March 2020');
  expect(formatarDia('ontem', 'pt')).toBe('ontem');
});

test.each([
  [1, 7, '1 2 3 4 5 6 7'],
  [1, 8, '1 2 3 4 … 8'],
  [4, 8, '1 2 3 4 5 … 8'],
  [5, 8, '1 … 4 5 6 7 8'],
  [8, 16, '1 … 7 8 9 … 16'],
  [15, 16, '1 … 13 14 15 16'],
  [0, 16, '1 2 3 4 … 16'],
])('the pager on page %i of %i reads %s', (atual, total, lugares) => {
  expect(
    paginasAMostrar(atual, total)
      .map((pagina) => pagina ?? '…')
      .join(' '),
  ).toBe(lugares);
});

test('any asked page becomes one that exists', () => {
  expect(['x', 2.7, 99, -1].map((pagina) => paginaValida(pagina, 25))).toEqual([1, 2, 3, 1]);
});
