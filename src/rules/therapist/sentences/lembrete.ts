import { type EstadoDasPortas, enumerar, nomeDaPorta, type Porta, portasEmFalta } from './portas';

export type ItemDoLembrete = Porta | 'menu';

export type EstadoDoLembrete =
  | 'aceite'
  | 'sem-canal'
  | 'sem-config'
  | 'falhou'
  | 'sem-rasto'
  | 'ja-completo'
  | 'identidade-em-analise'
  | 'so-agenda'
  | 'nao-se-aplica';

const NADA_ENVIADO = 'Não foi enviado nada.';

/** What a reminder asks for: never a check that is with the provider, and never the schedule. */
export function passosALembrar(estado: EstadoDasPortas): ItemDoLembrete[] {
  const portas = portasEmFalta(estado).filter((porta) => porta !== 'kyc' || estado.kycStatus !== 'pending');
  return estado.temMenu ? portas : [...portas, 'menu'];
}

export function listaDoLembrete(itens: readonly ItemDoLembrete[]): string {
  return enumerar(itens.map((item) => (item === 'menu' ? 'serviços com preço' : nomeDaPorta(item))));
}

/** How a reminder went. Any unknown outcome means that the server could not read the account. */
export function fraseDoLembrete(
  estado: EstadoDoLembrete | (string & {}) | undefined,
  nome: string,
  aparelhos = 0,
): { titulo: string; texto: string } {
  switch (estado) {
    case 'aceite': {
      const destino = aparelhos > 1 ? `${aparelhos} aparelhos` : 'o aparelho';
      return {
        titulo: 'Notificação aceite',
        texto: `O serviço de notificações aceitou-a para ${destino} de ${nome}. Não dá para saber se a viu.`,
      };
    }
    case 'sem-canal':
      return {
        titulo: 'Não chegou',
        texto: `${nome} não tem a app com notificações ligadas, nem notificações no site. Não saiu nada.`,
      };
    case 'sem-config':
      return {
        titulo: 'Não saiu',
        texto: 'As notificações não estão configuradas neste servidor. Não saiu nada.',
      };
    case 'falhou':
      return { titulo: 'Não saiu', texto: `O envio para os aparelhos de ${nome} falhou. Tenta mais tarde.` };
    case 'sem-rasto':
      return {
        titulo: 'Sem confirmação',
        texto: `O envio foi pedido, mas não consegui confirmar se saiu para ${nome}.`,
      };
    case 'ja-completo':
      return {
        titulo: 'Já está tudo feito',
        texto: `${nome} já fechou os passos e tem agenda. ${NADA_ENVIADO}`,
      };
    case 'identidade-em-analise':
      return {
        titulo: 'Nada para lembrar',
        texto: `A identidade de ${nome} está em análise na Didit: o que falta não depende desta pessoa. ${NADA_ENVIADO}`,
      };
    case 'so-agenda':
      return {
        titulo: 'Nada para lembrar',
        texto: `Só falta a agenda, e o lembrete não fala dela. ${NADA_ENVIADO}`,
      };
    case 'nao-se-aplica':
      return {
        titulo: 'Não se aplica',
        texto: `Esta conta não é de massagista, ou está desativada. ${NADA_ENVIADO}`,
      };
    default:
      return {
        titulo: 'Não foi possível enviar',
        texto: `Não consegui ler o estado desta conta. ${NADA_ENVIADO}`,
      };
  }
}
