import { cabeEm } from '@/rules/community/limites';
import type { ComunidadeCanal } from '../records';
import type { ComunidadeTopicosRequest } from '../requests';

type ChaveDoModelo = 'duvida' | 'dica' | 'oficio' | 'material';

/** `chave` names the texts under `comunidade.modelos`; a template without a channel serves both. */
type Modelo = { id: string; chave: ChaveDoModelo; canal: ComunidadeCanal | null };

/** @public */
export const MODELOS_PERGUNTA: readonly Modelo[] = [
  { id: 'duvida', chave: 'duvida', canal: 'aberta' },
  { id: 'dica', chave: 'dica', canal: 'aberta' },
  { id: 'oficio', chave: 'oficio', canal: 'profissional' },
  { id: 'material', chave: 'material', canal: 'profissional' },
];

export function modelosDoCanal(canal: ComunidadeCanal): Modelo[] {
  return MODELOS_PERGUNTA.filter((modelo) => modelo.canal === null || modelo.canal === canal);
}

/** The form keeps every choice, also those that the chosen kind hides. */
export type CamposDaPergunta = ComunidadeTopicosRequest;

export const PERGUNTA_VAZIA: CamposDaPergunta = {
  canal: 'aberta',
  tipo: 'pergunta',
  anonimo: true,
  titulo: '',
  corpo: '',
};

export const estaPronto = ({ titulo, corpo }: CamposDaPergunta) =>
  cabeEm('titulo', titulo) && cabeEm('topico', corpo);

/** Tips and vents live among professionals, and only a vent goes without a name. */
export function pedidoDoTopico(formulario: CamposDaPergunta): ComunidadeTopicosRequest {
  const { tipo, canal, anonimo } = formulario;
  return {
    ...formulario,
    canal: tipo === 'pergunta' ? canal : 'profissional',
    anonimo: tipo === 'desabafo' && anonimo,
  };
}
