import type { ComunidadeCanal, TopicoTipo } from '@/community/records';

type Topic = {
  by: string;
  canal: ComunidadeCanal;
  tipo: TopicoTipo;
  titulo: string;
  corpo: string;
  votes: number;
  answers: [by: string, text: string, votes: number][];
  /** The first answer is the accepted one. */
  solved?: boolean;
};

/** Most recently active first. */
export const TOPICS: Topic[] = [
  {
    by: 'cliente',
    canal: 'aberta',
    tipo: 'pergunta',
    titulo: 'O que preparo em casa antes de uma massagem?',
    corpo: 'É a minha primeira sessão ao domicílio. Preciso de toalhas, de arrastar móveis, de alguma coisa?',
    votes: 7,
    solved: true,
    answers: [
      [
        'massagista',
        'Só um espaço de dois metros por dois e a sala quentinha. Marquesa, toalhas e óleos levamos nós.',
        9,
      ],
      ['joao.bastos', 'E põe o telemóvel noutra divisão. Aprendi à minha custa.', 3],
      ['rita.quintela', 'Evita uma refeição pesada na hora anterior e avisa se tiveres animais em casa.', 5],
    ],
  },
  {
    by: 'beatriz.loureiro',
    canal: 'profissional',
    tipo: 'dica',
    titulo: 'Poupa os polegares: usa o antebraço',
    corpo:
      'Nas costas e nas coxas, o antebraço dá a mesma pressão com o peso do corpo. Guardo os polegares para o pormenor e chego ao fim do dia inteira.',
    votes: 14,
    answers: [['andre.magalhaes', 'E baixa a marquesa dois dedos: a pressão passa a vir das pernas.', 6]],
  },
  {
    by: 'paulo.teles',
    canal: 'aberta',
    tipo: 'pergunta',
    titulo: 'Massagem desportiva: antes ou depois de uma corrida?',
    corpo: 'Tenho uma meia maratona daqui a duas semanas. Quando é que faz mais sentido marcar?',
    votes: 2,
    answers: [],
  },
  {
    by: 'vera.nogueira',
    canal: 'profissional',
    tipo: 'desabafo',
    titulo: 'Quinto andar, sem elevador, sem aviso',
    corpo:
      'Terceira vez este mês que subo com a marquesa às costas sem ninguém me ter dito. Como perguntam isto sem parecer antipáticos?',
    votes: 8,
    answers: [
      ['admin', 'Pergunto sempre na conversa, logo que a sessão fica paga. Ninguém leva a mal.', 4],
      ['vera.nogueira', 'Obrigada. Vou passar a fazer o mesmo.', 1],
    ],
  },
  {
    by: 'casa',
    canal: 'aberta',
    tipo: 'pergunta',
    titulo: 'O que gostavam de ver a seguir na Quorela?',
    corpo: 'Estamos a planear os próximos meses e lemos todas as respostas.',
    votes: 11,
    answers: [
      ['madalena.cunha', 'Sessões para duas pessoas à mesma hora.', 8],
      ['diogo.pacheco', 'Pacotes de várias sessões para quem está a recuperar de uma lesão.', 8],
    ],
  },
  {
    by: 'massagista',
    canal: 'profissional',
    tipo: 'pergunta',
    titulo: 'Que óleo usam em peles muito sensíveis?',
    corpo: 'Uso amêndoas doces, mas procuro uma alternativa sem frutos secos e sem perfume.',
    votes: 3,
    answers: [],
  },
];

export const POLLS = [
  {
    canal: 'aberta',
    pergunta: 'O que mais pesa quando escolhes quem te massaja?',
    options: { 'A formação': 9, 'As avaliações': 14, 'O preço': 5, 'Estar perto': 3 },
  },
  {
    canal: 'profissional',
    pergunta: 'Quantas sessões dás num dia bom?',
    options: { 'Uma ou duas': 6, 'Três ou quatro': 17, 'Cinco ou mais': 4 },
  },
];
