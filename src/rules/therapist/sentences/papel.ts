/** The administration's actions that change an account's role. */
export type AcaoDoPapel = 'makeClient' | 'makeMassagista' | 'resetRole';

export type BloqueioDoPapel = 'atividade' | 'marcacoes' | 'desconhecido';

/** Follows the account's name after a change. */
export const FEITO_DO_PAPEL: Record<AcaoDoPapel, string> = {
  makeClient: 'passou a cliente',
  makeMassagista: 'passou a massagista',
  resetRole: 'vai voltar a escolher o papel no próximo arranque',
};

export const FRASE_DO_BLOQUEIO: Record<BloqueioDoPapel, string> = {
  atividade:
    'Bloqueado: tem atividade de massagista (identidade aprovada, certificados, serviços, fotos, horário ou marcações). Mudar o papel deixava esses dados órfãos, e o servidor recusa.',
  marcacoes: 'Bloqueado: tem marcações ativas como cliente. Primeiro têm de ser concluídas ou canceladas.',
  desconhecido: 'Não consegui confirmar se esta conta pode mudar de papel. Recarrega antes de mexer.',
};

/** The dialog before a change of role; null for any other action. */
export function confirmacaoDoPapel(
  acao: AcaoDoPapel | (string & {}),
  nome: string,
): { titulo: string; corpo: string; botao: string } | null {
  switch (acao) {
    case 'makeClient':
      return {
        titulo: `Passar ${nome} a cliente?`,
        corpo:
          'A conta deixa de ser de massagista e passa a cliente: perfil, serviços e agenda deixam de estar acessíveis. Dá para voltar atrás com «Passar a massagista».',
        botao: 'Sim, passar a cliente',
      };
    case 'makeMassagista':
      return {
        titulo: `Passar ${nome} a massagista?`,
        corpo:
          'A conta passa a massagista e começa o registo: identidade, formação e pagamentos. Enquanto não tiver atividade de massagista, dá para voltar atrás.',
        botao: 'Sim, passar a massagista',
      };
    case 'resetRole':
      return {
        titulo: `Fazer ${nome} voltar a escolher?`,
        corpo:
          'A conta fica sem papel e, no próximo arranque, a pessoa volta a escolher se é cliente ou massagista. Usa isto quando alguém escolheu a ponta errada no registo.',
        botao: 'Sim, voltar a perguntar',
      };
    default:
      return null;
  }
}
