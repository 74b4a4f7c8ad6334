import { comissaoDoNivel } from './comissao';
import { degrausPorAbrir, patamarDoCliente, premiosDoDegrau, progressoDoCliente } from './escada';
import { estadoDoMarco, marcos, podeAbrir, porAbrir, premiosDoNivel } from './estrada';
import { fotosNaGaleria, nivelDaFerramentaDoPerfil, temFerramenta } from './ferramentas';
import { missoes } from './missoes';
import { patamar, proximoPatamar } from './patamares';
import { CONTAGENS_VAZIAS, linhasDePontos, progresso } from './pontos';

const NADA = new Set<number>();

describe('points', () => {
  it.each([
    [5, { nivel: 0, faltam: 995, pct: 1 }],
    [145, { pct: 15 }],
    [999, { nivel: 0, dentro: 999, faltam: 1, pct: 100 }],
    [1000.9, { total: 1000, nivel: 1, dentro: 0, faltam: 1000, pct: 0 }],
    [-50, { total: 0 }],
    ['1200', { total: 0 }],
    [Number.NaN, { total: 0 }],
    [Number.POSITIVE_INFINITY, { total: 0 }],
  ])('reads a total of %p', (total, esperado) => {
    expect(progresso(total as number)).toMatchObject(esperado);
  });

  it('never counts more returns than sessions, and drops empty lines', () => {
    expect(linhasDePontos({ ...CONTAGENS_VAZIAS, sessoes: 3, retornos: 7 })).toEqual([
      { chave: 'sessao', quantidade: 3, pr: 300 },
      { chave: 'primeiraSessao', quantidade: 1, pr: 150 },
      { chave: 'retorno', quantidade: 3, pr: 150 },
    ]);
    expect(linhasDePontos({ ...CONTAGENS_VAZIAS, retornos: 7, fundador: true })).toEqual([
      { chave: 'bonusFundador', quantidade: 1, pr: 6000 },
    ]);
  });

  it('caps the week and asks for a complete profile only while it is missing', () => {
    const semana = { checkinHojeFeito: false, sessoesEstaSemana: 5 };
    expect(missoes(CONTAGENS_VAZIAS, semana)).toMatchObject([
      { id: 'checkinHoje', feito: false },
      { id: 'semanaCheia', feito: true, progresso: 3 },
      { id: 'perfilCompleto', feito: false, pr: 250 },
    ]);
    expect(missoes({ ...CONTAGENS_VAZIAS, perfilCompleto: true }, semana)).toHaveLength(2);
  });
});

describe('the road', () => {
  it('changes tier at its first level', () => {
    expect([0, 4, 5, 19, 20, 99].map(patamar)).toEqual([
      'nenhum',
      'bronze',
      'prata',
      'ouro',
      'platina',
      'diamante',
    ]);
    expect([5, 30].map(proximoPatamar)).toEqual([{ id: 'ouro', nivel: 10 }, null]);
  });

  it.each([
    [0, []],
    [2.7, ['ferramenta']],
    [10, ['moldura', 'vale']],
    [13, []],
    [31, []],
    [35, ['sessaoZero']],
    [40, ['vale']],
  ])('gives level %p its rewards', (nivel, tipos) => {
    expect(premiosDoNivel(nivel).map(({ tipo }) => tipo)).toEqual(tipos);
  });

  it('keeps waiting only what was reached, has rewards and is not opened', () => {
    expect(porAbrir(15, new Set([1, 2, 3, 4, 5, 6, 7, 8, 9, 11]))).toEqual([10, 12, 15]);
    expect([13, 20, 21].map((nivel) => estadoDoMarco(nivel, 20, NADA))).toEqual([
      'aberto',
      'porAbrir',
      'trancado',
    ]);
    expect(podeAbrir(0, 5, NADA)).toBe(false);
    expect(marcos(0)).toHaveLength(1);
  });

  it.each([
    [19, 5000, 500],
    [20, 99, 500],
    [20, 100, 400],
    [25, 5000, 400],
    [30, 999, 400],
    [30, 1000, 300],
  ])('charges level %i with %i bookings %i bps', (nivel, marcacoes, bps) => {
    expect(comissaoDoNivel(nivel, marcacoes)).toBe(bps);
  });

  it('unlocks a tool by its opened level, or for an admin', () => {
    expect(temFerramenta('recibo', { admin: false, resgatados: new Set([1, 2, 4]) })).toBe(false);
    expect(temFerramenta('recibo', { admin: false, resgatados: new Set([6]) })).toBe(true);
    expect(temFerramenta('x' as never, { admin: true, resgatados: NADA })).toBe(true);
    expect([16, 17, '17'].map((nivel) => fotosNaGaleria(new Set([nivel as number])))).toEqual([8, 12, 8]);
  });

  it('names a tool that is not on the road', () => {
    expect(() => temFerramenta('galeria' as never, { admin: false, resgatados: NADA })).toThrow(
      'passe: a ferramenta «galeria» não está na estrada',
    );
    expect(() => nivelDaFerramentaDoPerfil('csv' as never)).toThrow(
      'passe: a ferramenta do perfil «csv» não está na estrada',
    );
  });
});

describe('the client ladder', () => {
  it.each([
    [0, 'novo', { degrau: 0, de: 0, ate: 1, faltam: 1, pct: 0 }],
    [9, 'conhecido', { degrau: 1, de: 1, ate: 10, faltam: 1, pct: 89 }],
    [12, 'habitual', { degrau: 2, de: 10, ate: 25, faltam: 13, pct: 13 }],
    [120, 'ouro', { degrau: 4, de: 50, ate: null, faltam: 0, pct: 100 }],
  ])('places a client with %i sessions', (sessoes, tier, esperado) => {
    expect(patamarDoCliente(sessoes)).toBe(tier);
    expect(progressoDoCliente(sessoes)).toEqual({ sessoes, ...esperado });
  });

  it('has nothing to open outside its four steps', () => {
    expect(degrausPorAbrir(7, new Set([2]))).toEqual([1, 3, 4]);
    expect([0, 5].flatMap(premiosDoDegrau)).toEqual([]);
  });
});
