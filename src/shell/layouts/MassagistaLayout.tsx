import { usePresenca } from '@/therapist/home/presence/usePresenca';
import { AreaComSessao } from './AreaComSessao';

const ECRAS = [
  'index',
  'agenda',
  'caminho',
  'marcacoes',
  'mais',
  'gestao',
  'editar',
  'area-pessoal',
  'disponibilidade',
  'fiscalidade',
  'relampago',
  'marcos',
  'pre-visualizacao',
];

export function MassagistaLayout() {
  usePresenca();
  return <AreaComSessao area="massagista" ecras={ECRAS} />;
}
