import { AreaComSessao } from './AreaComSessao';

const ECRAS = [
  'index',
  'procurar',
  'caminho',
  'marcacoes',
  'mensagens',
  'mais',

  // No stack of its own: that would keep every profile seen, and going back would walk through them.
  'massagista/[id]',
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
