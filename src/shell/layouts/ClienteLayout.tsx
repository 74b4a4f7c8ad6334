import { AreaComSessao } from './AreaComSessao';

const ECRAS = [
  'index',
  'procurar',
  'caminho',
  'marcacoes',
  'mensagens',
  'mais',
  'massagista',
  'marcar',
  'relampago',
  'saude',
  'guardados',
  'procurar-mapa',
  'lista',
];

export function ClienteLayout() {
  return <AreaComSessao area="cliente" ecras={ECRAS} />;
}
