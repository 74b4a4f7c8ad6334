/*
 * Picks the illustration for a kind from a fixed table, and draws nothing when the kind isn't in
 * it.
 */
import type { ComponentType } from 'react';
import { Certificate, Chat, Identity, Payment } from './ilustracoesDaConfianca';
import { Local, Preco, Reviews, Seguro } from './ilustracoesDoValor';

const ILUSTRACOES: Record<string, ComponentType> = {
  local: Local,
  seguro: Seguro,
  preco: Preco,
  reviews: Reviews,
  identity: Identity,
  certificate: Certificate,
  payment: Payment,
  chat: Chat,
};

export function FeatureIllustration({ kind }: { kind: string }) {
  const Ilustracao = ILUSTRACOES[kind];
  return Ilustracao ? <Ilustracao /> : null;
}
