/** Every kind of massage on offer, in the order users see. */
export const SERVICE_SLUGS = [
  'relaxamento',
  'terapeutica',
  'desportiva',
  'tecidos-profundos',
  'drenagem',
  'pre-natal',
  'pedras-quentes',
  'reflexologia',
  'shiatsu',
  'tailandesa',
  'ayurvedica',
  'quiromassagem',
  'californiana',
  'facial',
  'pos-operatorio',
  'craniana',
] as const;

export type ServiceSlug = (typeof SERVICE_SLUGS)[number];

export const SERVICE_TYPES: readonly { slug: ServiceSlug }[] = SERVICE_SLUGS.map((slug) => ({ slug }));

const IMAGEM_EMPRESTADA = new Map<string, ServiceSlug>([
  ['ayurvedica', 'relaxamento'],
  ['quiromassagem', 'terapeutica'],
  ['californiana', 'relaxamento'],
  ['facial', 'relaxamento'],
  ['pos-operatorio', 'drenagem'],
  ['craniana', 'relaxamento'],
]);

export function isServiceSlug(value: unknown): value is ServiceSlug {
  return SERVICE_SLUGS.some((slug) => slug === value);
}

/** @public Cleans a list that came from outside: known slugs only, once each, in the order given. */
export function sanitizeServices(list: readonly unknown[]): ServiceSlug[] {
  return [...new Set(list)].filter(isServiceSlug);
}

/** The path of a service's picture on the web host. */
export function serviceImage(slug: string): string {
  return `/servicos/${IMAGEM_EMPRESTADA.get(slug) ?? slug}.jpg`;
}
