import { MOCK_PORTAS } from '../users/samples';
import type { AdminCountsReply } from './replies';

export const MOCK_COUNTS: AdminCountsReply = {
  pendingCerts: 2,
  openReports: 2,
  contestedPenalties: 1,
  totalUsers: 64,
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
      diasDesdeUltimaMarcacao: 34,
    },
    funil: MOCK_PORTAS.map((porta) => ({ ...porta, diasDaMaisAntiga: 12 })),
    paginas: { visiveis: 1, magros: [{ slug: 'ines-carvalho', palavras: 23 }], minimoPalavras: 60 },
    creditosLigados: false,
  },
};
