import type { NavigationState } from 'expo-router/react-navigation';
import type { Endereco } from '@/core/navigation/destinos';
import type { TabIconName } from '@/ui/icons/TabIcon';

export type Papel = 'cliente' | 'massagista';

type Separador = {
  rota: Endereco;
  icone: TabIconName;
  /** A key of the namespace "tabs". */
  rotulo: 'inicio' | 'procurar' | 'pagina' | 'agenda' | 'passe' | 'marcacoes' | 'mais';
};

export const SEPARADORES_DO_PAPEL: Record<Papel, readonly Separador[]> = {
  cliente: [
    { rota: '/cliente', icone: 'home', rotulo: 'inicio' },
    { rota: '/cliente/procurar', icone: 'search', rotulo: 'procurar' },
    { rota: '/cliente/caminho', icone: 'medal', rotulo: 'passe' },
    { rota: '/cliente/marcacoes', icone: 'calendar', rotulo: 'marcacoes' },
    { rota: '/cliente/mais', icone: 'more', rotulo: 'mais' },
  ],
  massagista: [
    { rota: '/massagista', icone: 'store', rotulo: 'pagina' },
    { rota: '/massagista/agenda', icone: 'calendar', rotulo: 'agenda' },
    { rota: '/massagista/caminho', icone: 'medal', rotulo: 'passe' },
    { rota: '/massagista/marcacoes', icone: 'inbox', rotulo: 'marcacoes' },
    { rota: '/massagista/mais', icone: 'more', rotulo: 'mais' },
  ],
};

const CAMINHOS_SEM_BARRA = [
  '/login',
  '/escolher-papel',
  '/beta',
  '/app-return',
  '/cliente/marcar',
  '/falar',
  '/mensagens',
];

const ULTIMO_SEPARADOR = Symbol('the last tab, whatever the role');

/** Which tab lights up for screens that are no tab themselves. */
const SECCOES_DA_BARRA: readonly [prefixo: string, separador: Endereco | typeof ULTIMO_SEPARADOR][] = [
  ['/massagista/gestao', '/massagista/mais'],
  ['/massagista/area-pessoal', '/massagista/mais'],
  ['/massagista/fiscalidade', '/massagista/mais'],
  ['/massagista/relampago', '/massagista/mais'],
  ['/massagista/marcos', '/massagista/caminho'],
  ['/cliente/lista', '/cliente/procurar'],
  ['/cliente/procurar-mapa', '/cliente/procurar'],
  ['/comunidade', ULTIMO_SEPARADOR],
  ['/novidades', ULTIMO_SEPARADOR],
  ['/conta', ULTIMO_SEPARADOR],
  ['/acessibilidade', ULTIMO_SEPARADOR],
];

const ficaEm = (path: string, prefixo: string) => path === prefixo || path.startsWith(`${prefixo}/`);

export function caminhoTemBarra(path: string): boolean {
  return !CAMINHOS_SEM_BARRA.some((prefixo) => ficaEm(path, prefixo));
}

/**
 * The area that the user is in. A page that belongs to none, such as the account, is in the area that it was opened
 * from; the landing page is a place of its own.
 */
export function areaAberta({ routes: [raiz] }: NavigationState): string | undefined {
  return raiz?.state?.routes.findLast(({ name }) => ['index', 'cliente', 'massagista'].includes(name))?.name;
}

/** The index of the tab to light. A path that belongs to no tab keeps the one lit before. */
export function separadorActivo(papel: Papel, path: string, anterior: number): number {
  const rotas = SEPARADORES_DO_PAPEL[papel].map(({ rota }): string => rota);
  const ultimo = rotas.length - 1;
  const seccao = SECCOES_DA_BARRA.find(([prefixo]) => ficaEm(path, prefixo))?.[1];
  if (seccao === ULTIMO_SEPARADOR) return ultimo;
  const indice = rotas.indexOf(seccao ?? path);
  return indice >= 0 ? indice : Math.min(anterior, ultimo);
}
