import type { CertType } from '@/rules/certificates/selos';
import type { ServiceSlug } from '@/rules/services/catalogue';

export const HEADLINES: Record<ServiceSlug, string> = {
  relaxamento: 'Uma hora para abrandar e voltar a respirar fundo',
  terapeutica: 'Alívio para costas, pescoço e ombros cansados',
  desportiva: 'Recuperação para quem treina a sério',
  'tecidos-profundos': 'Pressão firme para tensões que não largam',
  drenagem: 'Pernas leves com drenagem linfática manual',
  'pre-natal': 'Conforto e cuidado em cada fase da gravidez',
  'pedras-quentes': 'O calor do basalto para desfazer a tensão',
  reflexologia: 'O corpo inteiro descansa, a começar pelos pés',
  shiatsu: 'Shiatsu tradicional, no futon e sem óleos',
  tailandesa: 'Alongamentos assistidos para ganhar mobilidade',
  ayurvedica: 'Óleos mornos e ritmo lento, à maneira indiana',
  quiromassagem: 'Trabalho manual atento, músculo a músculo',
  californiana: 'Movimentos longos que acalmam a cabeça',
  facial: 'Rosto descansado e maxilar solto',
  'pos-operatorio': 'Acompanhamento cuidadoso antes e depois da cirurgia',
  craniana: 'Para quem leva o dia todo na cabeça',
};

export const BIOS = [
  'Começo cada sessão com cinco minutos de conversa, para perceber como chegas e do que precisas. Ajusto a pressão ao longo da massagem, uso óleos vegetais sem perfume e deixo sempre tempo para te levantares sem pressa.',
  'Vim da área da saúde e trouxe de lá o hábito de ouvir primeiro. Trabalho sobretudo com quem passa o dia sentado, e no fim ensino dois ou três exercícios simples para o alívio durar mais.',
  'Acredito em sessões sem relógio à vista: luz baixa, toalhas quentes e silêncio, se o preferires. Cada corpo pede um ritmo diferente e o meu trabalho é encontrá-lo.',
  'Descobri a massagem a recuperar de uma lesão e nunca mais a larguei. Gosto de explicar o que estou a fazer e porquê, e de acompanhar a evolução de sessão para sessão.',
  'Trato de tudo para que só tenhas de te deitar: marquesa aquecida, toalhas lavadas e música a gosto. Se é a tua primeira massagem, diz-me, e vamos com calma.',
];

/** A second paragraph, with which a page has enough words not to count as thin. */
export const BIO_ENDINGS = [
  'Quem me procura costuma trazer os ombros presos, a lombar cansada ou noites mal dormidas. Se tens alguma lesão ou dúvida, escreve-me antes de marcar e vemos juntos o que faz sentido.',
  'Todos os anos volto à sala de aula, porque há sempre uma técnica para afinar. Veste roupa confortável, evita uma refeição pesada antes da sessão e guarda um bocado do dia para descansar depois.',
  'Não há duas sessões iguais: umas pedem trabalho profundo, outras apenas sossego. Podes pedir mais ou menos pressão a qualquer momento, e no fim há sempre um chá e tempo para perguntas.',
  'Marco poucas pessoas por dia, para chegar a cada uma com as mãos descansadas. Muitos clientes voltam uma vez por mês, mas és tu quem decide o ritmo, sem pacotes nem compromissos.',
];

export const WORKPLACES = [
  'clínicas de reabilitação',
  'spas de hotel',
  'termas',
  'clubes desportivos',
  'gabinete próprio',
];

export const STREETS = [
  'Rua das Oliveiras',
  'Travessa do Jasmim',
  'Largo da Fonte Nova',
  'Rua do Alecrim Bravo',
];

export const COURSES: { type: CertType; course_name: string; issuer: string; hours: number }[] = [
  {
    type: 'dgert',
    course_name: 'Técnico de Massagem e Bem-Estar',
    issuer: 'Academia Mãos do Tejo',
    hours: 350,
  },
  {
    type: 'terapeuta',
    course_name: 'Fisioterapia',
    issuer: 'Escola Superior de Saúde da Ribeira',
    hours: 3200,
  },
  { type: 'formacao', course_name: 'Massagem de Relaxamento', issuer: 'Escola Alfazema', hours: 120 },
  {
    type: 'especializacao',
    course_name: 'Terapias Manuais Avançadas',
    issuer: 'Instituto Corpo Inteiro',
    hours: 180,
  },
  {
    type: 'ensino_superior',
    course_name: 'Termalismo e Bem-Estar',
    issuer: 'Politécnico das Fontes',
    hours: 1600,
  },
];

export const COMMENTS: Record<number, (string | null)[]> = {
  5: [
    'Saí com os ombros no sítio pela primeira vez em meses.',
    'Pontualidade, simpatia e umas mãos que sabem o que fazem.',
    null,
    'Adormeci a meio, e acho que não há elogio maior.',
    'Percebeu logo de onde vinha a dor e explicou tudo com calma.',
    'Pressão no ponto certo do princípio ao fim. Já marquei a próxima.',
    null,
    'Foi a minha primeira massagem e senti-me sempre à vontade.',
    'Dois dias depois ainda noto a diferença nas costas.',
    'Muito profissional. Tudo limpo, cuidado e sem pressas.',
    'Dormi como já não dormia há semanas.',
  ],
  4: [
    'Muito boa sessão. Para a próxima peço um pouco mais de pressão.',
    'Gostei muito, só soube a pouco.',
    null,
  ],
  3: [
    'A massagem foi boa, mas começou com algum atraso.',
    'Correu bem, embora esperasse mais atenção à lombar.',
  ],
};
