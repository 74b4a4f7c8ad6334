import type { PulsoSala } from '@/rules/community/salas';

/** `by` is the first half of a seeded person's address. */
export type Line = [by: string, text: string, reactions?: Record<string, number>];

/** Oldest first. */
export const ROOMS: Partial<Record<PulsoSala, Line[]>> = {
  global: [
    ['casa', 'Bem-vindos à sala Global. Aqui fala-se em qualquer língua, sem pressa.', { lotus: 9, flor: 4 }],
    ['leonor.guerreiro', 'Bom dia do Algarve! Hoje há sol e a marquesa vai para o terraço.', { sol: 6 }],
    ['hugo.machado', 'First deep tissue session yesterday. Is it normal to feel a bit sore today?'],
    [
      'andre.magalhaes',
      'Perfectly normal for a day or two. Water, a warm shower and a short walk help.',
      { boa: 5, ondas: 2 },
    ],
    [
      'cliente',
      'Saí agora de uma sessão de pedras quentes e não quero voltar ao mundo.',
      { pedras: 7, vela: 3 },
    ],
    [
      'massagista',
      'É para isso que cá estamos. Um chá e vinte minutos sem ecrãs, se puderes.',
      { chavena: 4, calma: 1 },
    ],
  ],
  pt: [
    ['susana.pires', 'Alguém faz drenagem em Lisboa ao fim da tarde?'],
    ['carolina.peixoto', 'Eu faço. Tenho vagas à quinta, a partir das seis.', { boa: 2 }],
    ['joao.bastos', 'Marquei uma para a minha mãe e ela já pergunta quando é a próxima.', { flor: 8 }],
    ['rita.quintela', 'Lembrete de domingo: ombros longe das orelhas. Sim, agora.', { taca: 11, sino: 2 }],
  ],
  en: [
    ['eva.salgado', 'Visiting Porto next week. Do therapists come to hotels?'],
    [
      'admin',
      'Many of us do. Pick "at my place" when you book and give the name of the hotel.',
      { ideia: 3 },
    ],
  ],
  profissional: [
    ['miguel.tavares', 'Que marquesa usam para domicílios? A minha já pesa mais do que eu queria.'],
    ['admin', 'Alumínio, onze quilos, e um carrinho. As minhas costas agradeceram.', { boa: 6 }],
    ['massagista', 'Confirmo o carrinho. Na calçada de Lisboa, só com rodas grandes.', { ideia: 2 }],
  ],
};

/** What some of the authors wear: a frame and a skin. */
export const LOOKS: Record<string, [moldura: string, pele: string]> = {
  casa: ['ouro', 'creme'],
  massagista: ['teal', 'creme'],
  cliente: ['salva', 'simples'],
  'leonor.guerreiro': ['aurora', 'salva'],
  'andre.magalhaes': ['prata', 'teal'],
  'rita.quintela': ['ouro', 'dourada'],
  'carolina.peixoto': ['bronze', 'teal'],
  'miguel.tavares': ['platina', 'platinada'],
  'beatriz.loureiro': ['diamante', 'diamantina'],
};
