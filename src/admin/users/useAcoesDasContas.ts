/*
 * Carries out the admin's actions on accounts and holds the state that the cards share: which one
 * is open and which actions are running. An action asks for confirmation where needed, sends its
 * request through `pedir`, and tells the result in an alert. A failure that came with a reason is
 * kept apart from a silent one, since after silence the server may still have acted.
 */
import { useState } from 'react';
import { useIntentions } from '@/core/backend/intentions';
import { NO_REASON } from '@/core/backend/reply';
import { showAlert } from '@/platform/alert';
import { porLembrar } from '@/rules/therapist/porLembrar';
import { fraseDoLembrete, listaDoLembrete } from '@/rules/therapist/sentences/lembrete';
import { type AcaoDoPapel, confirmacaoDoPapel, FEITO_DO_PAPEL } from '@/rules/therapist/sentences/papel';
import { useBusyItems } from '@/ui/data/useBusyItems';
import { confirmar } from '../kit/confirmar';
import { SEM_RESPOSTA, semResposta, TENTA_DE_NOVO } from '../kit/texto';
import { agirNaConta } from './api';
import { nomeDe, tratamentoDe } from './conta';
import type { AdminUserAction, AdminUtilizadorItem, KycResyncResult } from './replies';

/**
 * Typed as a full Record, so a new result in KycResyncResult does not compile until it has its
 * words here.
 */
const DIZ_A_DIDIT: Record<KycResyncResult, string> = {
  approved: 'verificado ✓',
  declined: 'recusado',
  pending: 'a Didit ainda não decidiu',
  'sem-sessao': 'sem sessão de KYC',
  'sem-resposta': 'a Didit não respondeu',
};

/**
 * Shows the server's own reason if it gave one, and otherwise the advice to try again.
 */
const porque = (erro: string | undefined) => (erro && erro !== NO_REASON ? erro : TENTA_DE_NOVO);

export type AcoesDasContas = ReturnType<typeof useAcoesDasContas>;

/** Held by the screen, not by the cards: the list recycles those. */
export function useAcoesDasContas(atualizar: () => Promise<unknown>) {
  const emCurso = useBusyItems<AdminUserAction>();
  const intencaoDe = useIntentions();
  // A single id, so opening one card closes the other.
  const [aberta, setAberta] = useState<string | null>(null);

  // The running action is marked under the account's id, which lets one card show its spinner
  // while the others stay usable. The intention is likewise asked for per account and action.
  const pedir = (id: string, action: AdminUserAction) =>
    emCurso.mark(id, agirNaConta(intencaoDe(id, action), { action, id }), action);

  async function lembrar(user: AdminUtilizadorItem) {
    const confirmou = await confirmar({
      title: `Lembrar ${nomeDe(user)}?`,
      message: `Vai uma notificação a dizer o que falta: ${listaDoLembrete(porLembrar(user))}. Só chega se houver a app com notificações ligadas, ou notificações no site.`,
      confirm: `Lembrar ${tratamentoDe(user)}`,
    });
    if (!confirmou) return;
    const resposta = await pedir(user.id, 'lembrarPassos');
    // Status 0 means that no answer arrived, so the reminder may or may not have gone out. The
    // text says so, rather than inviting a second one. Other outcomes are worded by
    // `fraseDoLembrete`.
    if (!resposta.ok && resposta.httpStatus === 0) {
      return showAlert(
        ...semResposta(
          'A ligação falhou antes de o servidor responder — não sei se o lembrete saiu. Vê as entregas no site antes de voltar a tentar.',
        ),
      );
    }
    const { titulo, texto } = fraseDoLembrete(resposta.estado, tratamentoDe(user), resposta.aparelhos);
    showAlert(titulo, texto);
  }

  async function perguntarADidit(user: AdminUtilizadorItem) {
    const resposta = await pedir(user.id, 'resyncKyc');
    if (!resposta.ok) return showAlert('Não foi possível re-sincronizar', porque(resposta.error));
    // A reply with no result, or with one that the table does not know, still gets a readable
    // ending.
    const estado = (resposta.kyc && DIZ_A_DIDIT[resposta.kyc]) ?? 'estado desconhecido';
    showAlert('Re-sincronização de KYC', `A Didit indica, sobre ${nomeDe(user)}: ${estado}.`);
    await atualizar();
  }

  async function corrigirPapel(user: AdminUtilizadorItem, acao: AcaoDoPapel) {
    const pergunta = confirmacaoDoPapel(acao, nomeDe(user));
    // Without a question to put to the admin, nothing is sent.
    if (!pergunta) return;
    const { titulo: title, corpo: message, botao: confirm } = pergunta;
    if (!(await confirmar({ title, message, confirm, destructive: acao === 'resetRole' }))) return;

    const resposta = await pedir(user.id, acao);
    // A stated reason means that the server refused, so the role is as it was and the list needs
    // no reading again.
    if (!resposta.ok && resposta.error) return showAlert('O papel não mudou', porque(resposta.error));
    if (!resposta.ok) {
      // With no reason given, the change may have happened. The list is read again to show the
      // truth, without holding back the alert.
      void atualizar();
      return showAlert(...SEM_RESPOSTA);
    }
    // Closes this card only if it is still the open one: the admin may have opened another while
    // the request ran.
    setAberta((id) => (id === user.id ? null : id));
    // Awaited before the alert, so that "Feito" appears once the new reading has ended.
    await atualizar();
    showAlert('Feito', `${nomeDe(user)} ${FEITO_DO_PAPEL[acao]}.`);
  }

  const alternar = (id: string) => setAberta(id === aberta ? null : id);
  return { emCurso: emCurso.actionsOf, aberta, alternar, lembrar, perguntarADidit, corrigirPapel };
}
