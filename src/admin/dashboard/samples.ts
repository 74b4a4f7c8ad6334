/*
 * Sample counts for the dashboard, built partly from the users' samples so that accounts and gates
 * match that screen. The older counts repeat the ones in operacao, so both routes through filasDe
 * give the same three figures.
 */
import { INES } from '@/marketplace/demo/massagistas';
import { MOCK_PORTAS, MOCK_UTILIZADORES } from '../users/samples';
import type { AdminCountsReply } from './replies';

/**
 * Each sample gate gains an age, 8 days for 'certificado' and 12 for the rest. creditosLigados is
 * false, so the credits card stays hidden.
 */
export const MOCK_COUNTS: AdminCountsReply = {
  pendingCerts: 2,
  openReports: 2,
  contestedPenalties: 1,
  totalUsers: MOCK_UTILIZADORES.length,
  operacao: {
    pendentes: { denuncias: 2, certificados: 2, penalizacoes: 1, feedback: 2 },
    pendentesDesde: { denuncias: 3, certificados: 6, penalizacoes: 1, feedback: 2 },
    numeros: {
      chegadas14: 185,
      chegadasDesde: null,
      massagistas: 3,
      prontos: 1,
      aAparecer: 1,
      marcacoes: 12,
      diasDesdeUltimaMarcacao: 3,
    },
    funil: MOCK_PORTAS.map((porta) => ({
      ...porta,
      diasDaMaisAntiga: porta.degrau === 'certificado' ? 8 : 12,
    })),
    paginas: { visiveis: 1, magros: [{ slug: INES.slug, palavras: 23 }], minimoPalavras: 60 },
    creditosLigados: false,
  },
};
