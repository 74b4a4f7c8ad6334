/*
 * Supplies made-up accounts and door tallies, used as sample data for the API call and in the
 * tests. One builder fills in a complete account from a number and a name, and the lists change
 * only what matters to each case.
 */
import { INES } from '@/marketplace/demo/massagistas';
import { haDias } from '../kit/datas';
import type { PortaDoFunil } from '../kit/degraus';
import type { AdminUtilizadorItem } from './replies';

/** A therapist who has only just signed up, unless `mudancas` says otherwise. */
export const contaDeExemplo = (
  n: number,
  fullName: string,
  mudancas?: Partial<AdminUtilizadorItem>,
): AdminUtilizadorItem => ({
  id: `conta-${n}`,
  role: 'massagista',
  fullName,
  email: `conta${n}@quorela.example`,
  createdAt: haDias(n * 4),
  kycStatus: 'not_started',
  isAdmin: false,
  zone: 'Lisboa',
  ultimoAcesso: haDias(n - 1),
  naProcura: false,
  passos: { kyc: false, cert: false, stripe: false },
  temMenu: false,
  temAgenda: false,
  degrau: 'kyc',
  temPagina: false,
  foraDaProcura: null,
  ultimoToque: null,
  bloqueioDoPapel: null,
  ...mudancas,
});

/**
 * Covers the main cases on screen: a finished therapist, one stopped at the certificate, one whose
 * three reminders are used up, a client, and an account with neither name nor role, which shows as
 * "Sem nome". The numbers rise down the list, which keeps it newest first, as the reply promises.
 */
export const MOCK_UTILIZADORES = [
  contaDeExemplo(1, INES.full_name, {
    id: INES.id,
    zone: INES.zone,
    kycStatus: 'approved',
    passos: { kyc: true, cert: true, stripe: true },
    degrau: 'pronto',
    naProcura: true,
    temMenu: true,
    temAgenda: true,
    temPagina: true,
    bloqueioDoPapel: 'atividade',
  }),
  contaDeExemplo(2, 'Olga Ferraz', {
    kycStatus: 'approved',
    passos: { kyc: true, cert: false, stripe: false },
    degrau: 'certificado',
    bloqueioDoPapel: 'atividade',
  }),
  contaDeExemplo(3, 'Xavier Couto', { kycStatus: 'pending', toques: 3, ultimoToque: haDias(2) }),
  contaDeExemplo(4, 'Carla Esteves', { role: 'cliente', degrau: null }),
  contaDeExemplo(5, '', { role: null, degrau: null, ultimoAcesso: null }),
];

/**
 * The tallies match the therapists in MOCK_UTILIZADORES: one each at 'kyc', 'certificado' and
 * 'pronto'. Change both together.
 */
export const MOCK_PORTAS: PortaDoFunil[] = [
  { degrau: 'kyc', nome: 'Identidade por fazer', pessoas: 1 },
  { degrau: 'expirado', nome: 'Identidade expirada', pessoas: 0 },
  { degrau: 'certificado', nome: 'Sem certificado', pessoas: 1 },
  { degrau: 'pagamento', nome: 'Sem pagamentos', pessoas: 0 },
  { degrau: 'pronto', nome: 'Prontos', pessoas: 1 },
];
