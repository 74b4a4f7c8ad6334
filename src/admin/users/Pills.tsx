/*
 * Shows the state of an account as a row of small coloured labels. Pills picks which ones apply,
 * and Pill draws one from a text and the name of a tone.
 */
import { View } from 'react-native';
import { eMassagistaVivo } from '@/rules/therapist/porLembrar';
import { Text } from '@/ui/Text';
import type { AdminUtilizadorItem } from './replies';

const TONS = {
  gold: { fundo: 'bg-gold-tint', tinta: 'text-ink' },
  accent: { fundo: 'bg-accent-tint', tinta: 'text-accent-ink' },
  danger: { fundo: 'bg-danger-tint', tinta: 'text-danger-ink' },
  muted: { fundo: 'bg-surface-2', tinta: 'text-muted' },
};

/**
 * There is no entry for 'approved', which gets no pill. `as const` keeps the tones literal, so
 * that they fit the keys of TONS.
 */
const KYC = {
  pending: { texto: 'KYC pendente', tom: 'gold' },
  declined: { texto: 'KYC recusado', tom: 'danger' },
  not_started: { texto: 'KYC por iniciar', tom: 'muted' },
  expired: { texto: 'KYC expirado — recomeçar', tom: 'gold' },
} as const;

/**
 * The last three pills concern living therapists only. One with a pending check and no page gets
 * "KYC pendente" and "Ainda sem página pública". A status that KYC does not list falls back to
 * "KYC por iniciar".
 */
export function Pills({ user }: { user: AdminUtilizadorItem }) {
  return (
    <>
      {user.isAdmin && <Pill texto="Admin" tom="gold" />}
      {user.conta === 'eliminada' && <Pill texto="Eliminada" tom="danger" />}
      {user.conta === 'desativada' && <Pill texto="Desativada" tom="muted" />}
      {eMassagistaVivo(user) && (
        <>
          {user.naProcura && <Pill texto="Na procura" tom="accent" />}
          {user.kycStatus !== 'approved' && <Pill {...(KYC[user.kycStatus] ?? KYC.not_started)} />}
          {!user.temPagina && <Pill texto="Ainda sem página pública" tom="muted" />}
        </>
      )}
    </>
  );
}

function Pill({ texto, tom }: { texto: string; tom: keyof typeof TONS }) {
  return (
    <View className={`rounded-full px-2 py-0.5 ${TONS[tom].fundo}`}>
      <Text className={`font-semibold text-2xs ${TONS[tom].tinta}`}>{texto}</Text>
    </View>
  );
}
