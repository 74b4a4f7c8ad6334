import type { Translator } from '@/core/i18n/translator';
import type { AchadoDaModeracao } from '../requests';

export type RecusaDaMensagem = { erro: string | undefined; achados: readonly AchadoDaModeracao[] };

/** Gravest first: the first that was found names the refusal. */
const TITULOS = [
  ['pagamento-fora', 'pagamentoFora'],
  ['telefone', 'telefone'],
  ['email', 'email'],
  ['rede-social', 'redeSocial'],
  ['link-externo', 'linkExterno'],
  ['oferta-de-preco', 'ofertaDePreco'],
  ['pedido-de-preco', 'pedidoDePreco'],
] as const;

export function textosDaRecusa({ erro, achados }: RecusaDaMensagem, t: Translator<'comunidade'>) {
  const apanhado = TITULOS.find(([achado]) => achados.includes(achado))?.[1];
  // The general texts speak of publishing; the chat has its own, which speak of sending.
  const chave = erro
    ?.replace(/^comunidade\./, '')
    .replace(/^contactos\./, 'pulso.recusa.')
    .replace(/^erros\.naoDeu$/, 'pulso.recusa.naoDeu');

  return {
    titulo: t(apanhado ? `pulso.apanhado.${apanhado}` : 'pulso.recusa.titulo'),
    corpo: t.or(chave, 'pulso.recusa.naoDeu'),
  };
}
