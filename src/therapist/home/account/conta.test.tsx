import { DEFAULT_TRANSLATORS } from '@/core/i18n/useTranslations';
import { PROPRIA } from '@/marketplace/demo/massagistas';
import { amostraDoPasse } from '@/pass/samples';
import { HOUR_MS } from '@/rules/time/units';
import { demoMarcacao } from '@/therapist/bookings/list/samples';
import { atencaoDe } from '../cards/atencao';
import { cartoesDe, nomeDaSaudacao, painelDe, SEM_ACESSORIOS, textoDoLiquido } from '../dashboard/painel';
import { type LeiturasDaPagina, paginaDe, sessoesDeHoje } from '../page/pagina';
import { vistaDoCliente } from '../preview/alcance';
import { destinosDaPartilha } from '../tools/destinosDaPartilha';
import type { Conta, PerfilProprio } from './conta';
import { CONTA_NOVA, contaDeAmostra, extrasDeAmostra, SEM_EXTRAS } from './samples';

const AGORA = Date.parse('2027-01-10T14:00:00Z');

const conta = (perfil: Partial<PerfilProprio> = {}, base: Conta = contaDeAmostra()): Conta => ({
  ...base,
  perfil: { ...base.perfil, ...perfil },
});

describe('the home page', () => {
  const pagina = (leituras: Partial<LeiturasDaPagina>) =>
    paginaDe(
      {
        abertas: [],
        conta: conta(),
        publica: [PROPRIA, SEM_EXTRAS],
        comDinheiro: [],
        ...leituras,
      },
      AGORA,
    );

  it('lists the accepted sessions of today in order, and counts what waits', () => {
    const as = (hora: string, mais = {}) =>
      demoMarcacao({ id: hora, starts_at: `2027-01-${hora}:00:00Z`, ...mais });
    const pedido = { status: 'pending', payment_status: 'none' };
    const { abertas, pedidos, porConfirmar } = pagina({
      abertas: [
        as('10T18', { payment_status: 'none' }),
        as('10T09'),
        as('11T09'),
        as('10T20', pedido),
        as('12T09', { ...pedido, resposta_ate: '2027-01-10T13:00:00Z' }),
      ],
    });
    expect(sessoesDeHoje(abertas, AGORA).map(({ id }) => id)).toEqual(['10T09', '10T18']);
    expect([pedidos, porConfirmar]).toEqual([1, 1]);
  });

  it('goes by public certificates for the search and by its own for the steps', () => {
    const deVigia = (horas: number) =>
      conta({ sentinel_on: true, sentinel_on_since: new Date(AGORA - horas * HOUR_MS).toISOString() });

    expect(pagina({ conta: deVigia(1) }).vista).toMatchObject({ naProcura: true, sentinela: true });
    expect(pagina({ conta: deVigia(3) }).vista?.sentinela).toBe(false);
    expect(pagina({ publica: [null, SEM_EXTRAS] })).toMatchObject({
      vista: { naProcura: false },
      conta: { entrada: { cert: true } },
    });
  });

  it.each([
    [{ discoverable: false }, 'marta'],
    [{ accepts_gender: 'fechado' }, null],
    [{ deactivated_at: '2027-01-01' }, null],
  ] as const)('offers the link only while it opens: %j', (perfil, slug) => {
    expect(pagina({ conta: conta({ slug: 'marta', ...perfil }) }).conta?.slug).toBe(slug);
  });

  it('does not call a therapist with reviews new while her page is paused', () => {
    const pausada = conta({ accepts_gender: 'fechado' });
    const extras = extrasDeAmostra();
    expect(pagina({ conta: pausada, publica: [null, extras] }).vista?.montra.reviewCount).toBeGreaterThan(0);
    expect(vistaDoCliente(pausada, null, extras).d.reviewCount).toBeGreaterThan(0);
  });

  it('encodes the link and the message in every share address', () => {
    const urls = destinosDaPartilha('a?v=3', 'é & a?v=3', 'Email').map(({ url }) =>
      url.slice(url.indexOf('?') + 1),
    );
    const texto = '%C3%A9%20%26%20a%3Fv%3D3';
    expect(urls).toEqual([`text=${texto}`, 'u=a%3Fv%3D3', `url=a%3Fv%3D3&text=${texto}`, `body=${texto}`]);
  });
});

describe('the dashboard', () => {
  const cartoes = (dados: Conta, acessorios = {}) =>
    cartoesDe(painelDe(dados, [], { ...SEM_ACESSORIOS, ...acessorios }, AGORA));

  it.each([
    ['complete', conta(), { visivel: true, foraDaProcura: null, pagamentos: false, passos: false }],
    ['paused', conta({ accepts_gender: 'fechado' }), { visivel: false, foraDaProcura: 'pausa' }],
    [
      'deactivated in a pause',
      conta({ accepts_gender: 'fechado', deactivated_at: '2027-01-01' }),
      { foraDaProcura: 'desativado' },
    ],
    ['hidden and without a bio', conta({ discoverable: false, bio: '' }), { foraDaProcura: null }],
    ['lacking only payouts', conta({ stripe_onboarded: false }), { pagamentos: true, passos: false }],
    ['new', CONTA_NOVA, { pagamentos: false, passos: true, foraDaProcura: null }],
  ])('chooses the cards of an account that is %s', (_, dados, esperado) => {
    expect(cartoes(dados)).toMatchObject(esperado);
  });

  it('shows the credits only while one can be spent', () => {
    const credits = [{ status: 'available' }];
    const passe = { ...amostraDoPasse(), valesAtivos: false };
    const casos = [{ credits }, { credits, passe }, { credits: [{ status: 'redeemed' }] }];
    expect(casos.map((caso) => cartoes(conta(), caso).creditos)).toEqual([true, false, false]);
  });

  it('greets by the first name it can find', () => {
    const user = { email: 'rita.m@exemplo.pt', user_metadata: { name: 'Rita Mota' } };
    expect(nomeDaSaudacao('Ana Reis', user)).toBe('Ana');
    expect(nomeDaSaudacao('', user)).toBe('Rita');
    expect(nomeDaSaudacao('', { email: user.email })).toBe('rita.m');
  });

  it('writes a net range with one currency sign', () => {
    expect(textoDoLiquido(60, 60, 'standard', 500)).toBe('54,80 €');
    expect(textoDoLiquido(60, 100, 'standard', 500)).toBe('54,80–91,50 €');
  });
});

it.each([
  [
    'expired',
    true,
    1,
    0,
    'A tua verificação tem de ser feita de novo — leva dois minutos. Sem isso, não apareces na procura.',
  ],
  ['approved', false, 1, 0, 'Falta enviar um certificado — sem isso não apareces na procura. Basta um.'],
  ['approved', null, 1, 3, 'Tens 1 pedido por responder e 3 sessões por confirmar.'],
  ['pending', false, 0, 0, undefined],
] as const)(
  'the attention strip, with identity %s and certificate %s',
  (kycStatus, temCertificado, porResponder, porConfirmar, texto) => {
    const t = DEFAULT_TRANSLATORS('massagistaHome');
    expect(atencaoDe(t, { kycStatus, temCertificado }, { porResponder, porConfirmar })?.texto).toBe(texto);
  },
);

it('the preview says who reaches the page and what stands in the way', () => {
  const fechada = conta(
    { accepts_gender: 'fechado', deactivated_at: '2027-01-01', discoverable: false },
    CONTA_NOVA,
  );

  expect(vistaDoCliente(conta(), PROPRIA, SEM_EXTRAS).alcance).toBe('procura');
  expect(vistaDoCliente(conta({ discoverable: false }), PROPRIA, SEM_EXTRAS)).toMatchObject({
    alcance: 'soPorLink',
    falta: [],
  });
  expect(vistaDoCliente(fechada, null, SEM_EXTRAS).falta).toEqual([
    'kyc',
    'certificado',
    'pausa',
    'desativada',
  ]);
  expect(vistaDoCliente(conta(), null, SEM_EXTRAS)).toMatchObject({
    alcance: 'ninguem',
    falta: [],
    d: { verifiedCerts: [], identityVerified: true, priceFrom: 55, priceMax: 150 },
  });
});
