import type { Line } from './rooms';

type Article = {
  by: string;
  slug: string;
  titulo: string;
  resumo?: string;
  categoria: string;
  capa_url: string;
  blocks: string[];
  /** Each thread is a comment followed by its replies. */
  threads: Line[][];
};

/** Newest first. */
export const ARTICLES: Article[] = [
  {
    by: 'massagista',
    slug: 'tres-pausas-para-quem-trabalha-sentado',
    titulo: 'Três pausas para quem trabalha sentado',
    resumo: 'Dois minutos de cada vez, sem sair da secretária.',
    categoria: 'bem-estar',
    capa_url: '/ambientes/escritorio.jpg',
    blocks: [
      'Quase toda a gente que se deita na minha marquesa traz o mesmo pescoço: o de quem passa o dia a olhar para um ecrã. A massagem alivia, mas é entre sessões que a diferença se faz.',
      'A meio da manhã',
      'Pousa os pés no chão, deixa cair os ombros e inclina a cabeça para um lado, devagar. Fica lá cinco respirações e troca. Não puxes: o peso da cabeça chega.',
      'Depois do almoço',
      'De pé, entrelaça os dedos atrás das costas e abre o peito. É o gesto contrário ao do teclado.',
      'Ao fim do dia',
      'Deita-te no chão com as pernas em cima de uma cadeira e não faças nada. Se uma dor não passar com o descanso, fala com o teu médico.',
    ],
    threads: [
      [
        ['cliente', 'A das pernas na cadeira mudou-me as noites. Obrigada!', { lua: 4, boa: 2 }],
        ['massagista', 'Fico tão contente, Sofia.', { flor: 1 }],
      ],
      [['miguel.tavares', 'Junto uma quarta: atender as chamadas a andar.', { ideia: 5 }]],
    ],
  },
  {
    by: 'rita.quintela',
    slug: 'porque-e-que-as-pedras-sao-quentes',
    titulo: 'Porque é que as pedras são quentes',
    categoria: 'tecnica',
    capa_url: '/servicos/pedras-quentes.jpg',
    blocks: [
      'Uma pedra de basalto guarda o calor durante muito tempo e entrega-o devagar. Quando as mãos chegam, o músculo já cedeu, e é possível trabalhar fundo sem doer.',
      'O que vais sentir',
      'Primeiro o peso, depois o calor. As pedras nunca devem queimar: testo cada uma no meu pulso e pergunto sempre. Se estiver quente demais, diz logo.',
      'Quando é melhor não',
      'Na gravidez, com varizes, febre ou pouca sensibilidade na pele, escolhe outra massagem ou pede primeiro conselho ao teu médico.',
    ],
    threads: [[['graca.moniz', 'Sempre tive curiosidade e algum receio. Vou experimentar.', { pedras: 2 }]]],
  },
  {
    by: 'casa',
    slug: 'bem-vindos-a-comunidade',
    titulo: 'Bem-vindos à Comunidade',
    resumo: 'Para que serve este espaço, e as poucas regras que tem.',
    categoria: 'oficio',
    capa_url: '/ambientes/jardim.jpg',
    blocks: [
      'Quem dá massagens trabalha quase sempre sozinho, e quem as recebe raramente tem a quem perguntar. Este espaço junta uns e outros.',
      'O que há por aqui',
      'No chat conversa-se, no fórum pergunta-se, e nos artigos os massagistas verificados contam o que sabem.',
      'As regras',
      'Sem contactos, sem ligações comerciais e sem preços nas salas. De resto, trata os outros como gostas de ser tratado numa marquesa: com cuidado.',
    ],
    threads: [],
  },
];
