import type { Premio } from '@/rules/pass/premios';
import type { IconName } from '@/ui/icons/icons';

const ICONES: Record<string, IconName> = {
  'ferramenta.csv': 'grafico',
  'ferramenta.despesas': 'cartao',
  'ferramenta.resumo': 'folha',
  'ferramenta.recibo': 'etiqueta',
  'perfil.chegadas': 'pessoa',
  'perfil.galeria': 'camara',
  'perfil.lembretes': 'sino',
  moldura: 'medalha',
  pele: 'conversa',
  vale: 'estrela',
  sessaoZero: 'faisca',
  comissao: 'grafico',
};

export function iconeDoPremio(premio: Premio): IconName | undefined {
  return ICONES[premio.tipo] ?? ('id' in premio ? ICONES[`${premio.tipo}.${premio.id}`] : undefined);
}
