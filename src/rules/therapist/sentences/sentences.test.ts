import { fraseDoLembrete, listaDoLembrete, passosALembrar } from './lembrete';
import { confirmacaoDoPapel } from './papel';
import type { EstadoDasPortas } from './portas';
import { situacaoDoMassagista } from './situacaoDoMassagista';

const PRONTA: EstadoDasPortas = {
  kyc: true,
  cert: true,
  stripe: true,
  temMenu: true,
  temAgenda: true,
  kycStatus: 'approved',
  naProcura: true,
  foraDaProcura: null,
};
const NADA = { kyc: false, cert: false, stripe: false, naProcura: false };

test.each<[Partial<EstadoDasPortas>, string, string]>([
  [{}, 'bom', 'Tudo pronto: aparece na procura e aceita marcações.'],
  [{ naProcura: null }, 'bom', 'As 3 portas estão fechadas e já dá para marcar.'],
  [{ ...NADA, kycStatus: null }, 'parado', 'Ainda não começou o onboarding.'],
  [{ ...NADA, kycStatus: 'declined' }, 'meio', 'A Didit recusou a identidade; falta formação e pagamentos.'],
  [{ kyc: false, kycStatus: 'pending' }, 'meio', 'Identidade em análise na Didit.'],
  [
    { naProcura: false, foraDaProcura: 'escondido' },
    'meio',
    'As 3 portas estão fechadas, mas não aparece na procura: escolheu não aparecer.',
  ],
  [
    { temMenu: false, temAgenda: false },
    'meio',
    'Aparece na procura, mas ainda não dá para marcar — falta serviços com preço nem agenda.',
  ],
  [
    { temAgenda: false, naProcura: null },
    'meio',
    'As 3 portas estão fechadas, mas ainda não dá para marcar — falta agenda.',
  ],
  [{ stripe: false }, 'meio', 'Já está na procura; falta pagamentos.'],
  [
    { stripe: false, naProcura: false, foraDaProcura: 'pausa' },
    'meio',
    'Falta pagamentos; não aparece na procura: está em pausa.',
  ],
  [{ cert: false, naProcura: false, foraDaProcura: 'pausa' }, 'meio', 'Falta formação.'],
])('the situation with %j', (estado, tom, texto) => {
  expect(situacaoDoMassagista({ ...PRONTA, ...estado })).toMatchObject({ tom, texto });
});

test.each<[Partial<EstadoDasPortas>, string]>([
  [{ temAgenda: false }, ''],
  [{ kyc: false, kycStatus: 'pending', cert: false, temMenu: false }, 'formação e serviços com preço'],
  [{ ...NADA, kycStatus: 'expired' }, 'identidade, formação e pagamentos'],
])('a reminder for %j asks for "%s"', (estado, lista) => {
  expect(listaDoLembrete(passosALembrar({ ...PRONTA, ...estado }))).toBe(lista);
});

test('an outcome counts devices, and an unknown one is never taken for a success', () => {
  expect(fraseDoLembrete('aceite', 'Ana', 1).texto).toContain('para o aparelho de Ana');
  expect(fraseDoLembrete('aceite', 'Ana', 3).texto).toContain('para 3 aparelhos de Ana');
  expect(fraseDoLembrete('novidade', 'Ana').titulo).toBe('Não foi possível enviar');
});

test('only a change of role has a confirmation', () => {
  expect(confirmacaoDoPapel('makeClient', 'Ana')?.titulo).toBe('Passar Ana a cliente?');
  expect(confirmacaoDoPapel('deactivate', 'Ana')).toBeNull();
});
