import type { Locale } from '@/rules/locales';
import { lingua } from '@/rules/services/lingua';

const SLUGS = ['casa', 'jardim', 'praia', 'parque', 'montanha', 'floresta', 'terraco', 'escritorio'];

/** The places where a session can happen, in display order. */
export const ENVIRONMENTS = SLUGS.map((slug) => ({ slug }));

/** In the order of `SLUGS`. */
const BY_LANGUAGE = {
  pt: [
    'Em casa',
    'No jardim',
    'Na praia',
    'No parque da cidade',
    'Nas montanhas',
    'Na floresta',
    'Num terraço com vista',
    'No escritório',
  ],
  en: [
    'At home',
    'In the garden',
    'At the beach',
    'At the city park',
    'In the mountains',
    'In the forest',
    'On a terrace with a view',
    'At the office',
  ],
  es: [
    'En casa',
    'En el jardín',
    'En la playa',
    'En el parque de la ciudad',
    'En las montañas',
    'En el bosque',
    'En una terraza con vistas',
    'En la oficina',
  ],
  fr: [
    'À la maison',
    'Au jardin',
    'À la plage',
    'Au parc de la ville',
    'À la montagne',
    'En forêt',
    'Sur une terrasse avec vue',
    'Au bureau',
  ],
  de: [
    'Zu Hause',
    'Im Garten',
    'Am Strand',
    'Im Stadtpark',
    'In den Bergen',
    'Im Wald',
    'Auf einer Terrasse mit Aussicht',
    'Im Büro',
  ],
  it: [
    'A casa',
    'In giardino',
    'In spiaggia',
    'Al parco della città',
    'In montagna',
    'Nel bosco',
    'Su una terrazza con vista',
    'In ufficio',
  ],
  nl: [
    'Thuis',
    'In de tuin',
    'Op het strand',
    'In het stadspark',
    'In de bergen',
    'In het bos',
    'Op een terras met uitzicht',
    'Op kantoor',
  ],
  pl: [
    'W domu',
    'W ogrodzie',
    'Na plaży',
    'W parku miejskim',
    'W górach',
    'W lesie',
    'Na tarasie z widokiem',
    'W biurze',
  ],
  ru: [
    'Дома',
    'В саду',
    'На пляже',
    'В городском парке',
    'В горах',
    'В лесу',
    'На террасе с видом',
    'В офисе',
  ],
  zh: ['在家', '在花园', '在海边', '在城市公园', '在山间', '在森林里', '在有景观的露台', '在办公室'],
  ja: ['自宅で', '庭で', '浜辺で', '街の公園で', '山で', '森のなかで', '眺めのあるテラスで', 'オフィスで'],
  ar: [
    'في البيت',
    'في الحديقة',
    'على الشاطئ',
    'في حديقة المدينة',
    'في الجبال',
    'في الغابة',
    'على شرفة بإطلالة',
    'في المكتب',
  ],
  da: [
    'Hjemme',
    'I haven',
    'På stranden',
    'I byparken',
    'I bjergene',
    'I skoven',
    'På en terrasse med udsigt',
    'På kontoret',
  ],
  no: [
    'Hjemme',
    'I hagen',
    'På stranden',
    'I byparken',
    'I fjellet',
    'I skogen',
    'På en terrasse med utsikt',
    'På kontoret',
  ],
};

const ENVIRONMENT_LABELS: Record<Locale, string[]> = {
  ...BY_LANGUAGE,
  'pt-BR': BY_LANGUAGE.pt,
  'en-US': BY_LANGUAGE.en,
};

export function environmentLabel(slug: string, locale?: string | null): string {
  return ENVIRONMENT_LABELS[lingua(locale)][SLUGS.indexOf(slug)] ?? slug;
}
