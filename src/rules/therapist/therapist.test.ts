import { formatNota, ratingSummary } from './nota';
import { type EstadoDaEntrada, passosDaEntrada } from './passosDaEntrada';
import { alcancavelPorLink, apareceNaProcura, oQueFalta, podeSerMarcado, podeSerPago } from './visibilidade';

describe('visibility', () => {
  const tudo = {
    kycAprovado: true,
    temCertificadoVerificado: true,
    discoverable: true,
    desativada: false,
    emPausa: false,
    temServicos: true,
    temDisponibilidade: true,
    pagamentosLigados: true,
  };
  const degraus = [alcancavelPorLink, apareceNaProcura, podeSerMarcado, podeSerPago];

  test.each([
    [{}, 4, []],
    [{ pagamentosLigados: false }, 3, ['pagamentos']],
    [{ temServicos: false }, 2, ['servicos']],
    [{ temDisponibilidade: false }, 2, ['disponibilidade']],
    [{ discoverable: false }, 1, ['escondido']],
    [{ emPausa: true }, 0, ['pausa']],
    [{ desativada: true }, 0, []],
    [{ temCertificadoVerificado: false }, 0, ['certificado']],
    [{ temServicos: false, kycAprovado: false }, 0, ['kyc', 'servicos']],
  ])('%j climbs %p of the four steps and lacks %j', (changes, climbed, falta) => {
    const condicoes = { ...tudo, ...changes };
    expect(degraus.map((degrau) => degrau(condicoes))).toEqual(degraus.map((_, index) => index < climbed));
    expect(oQueFalta(condicoes)).toEqual(falta);
  });
});

describe('onboarding', () => {
  const pronto: EstadoDaEntrada = {
    kycStatus: 'approved',
    cert: true,
    certEmAnalise: true,
    temMenu: true,
    temHorario: true,
    stripe: true,
  };

  test.each([
    [
      { kycStatus: 'pending', temMenu: false },
      { proximo: 'marcar', faltam: 2, marcarVai: 'menu', mostrar: true },
    ],
    [
      { kycStatus: 'declined', stripe: false },
      { proximo: 'kyc', faltam: 2, mostrar: true },
    ],
    [{ cert: false }, { proximo: null, faltam: 1, mostrar: true }],
    [{ temHorario: false }, { proximo: 'marcar', marcarVai: 'horario' }],
    [{ stripe: false }, { proximo: 'stripe', faltam: 1, mostrar: false }],
  ] as const)('%j gives %j', (changes, resumo) => {
    expect(passosDaEntrada({ ...pronto, ...changes })).toMatchObject(resumo);
  });
});

test('a rating needs both stars and reviews, and always shows one decimal', () => {
  expect(
    [ratingSummary(4.7, 0), ratingSummary(null, 3), ratingSummary(4.7, 3)].map(({ stars }) => stars),
  ).toEqual([0, 0, 4.7]);
  expect([formatNota(5, 'pt'), formatNota(4.84, 'en')]).toEqual(['5,0', '4.8']);
});
