import { criarLinks } from './criarLinks';
import { CONTRASTE_MINIMO, contrasteComBranco, PALETA_PARTILHA } from './paleta';

test('shared links carry the card version; the one on screen has neither it nor a scheme', () => {
  const { linkDePartilha, imagemDoCartao, linkVisivel } = criarLinks('https://quorela.example');
  expect(linkDePartilha('ana')).toBe('https://quorela.example/m/ana?v=3');
  expect(imagemDoCartao('ana')).toBe('https://quorela.example/m/ana/opengraph-image?v=3');
  expect(linkVisivel('ana')).toBe('quorela.example/m/ana');
});

test("white text is legible on every share card's anchor colour", () => {
  expect(contrasteComBranco('#767676')).toBeCloseTo(4.54);
  for (const { ancora } of Object.values(PALETA_PARTILHA)) {
    expect(contrasteComBranco(ancora)).toBeGreaterThan(CONTRASTE_MINIMO);
  }
});
