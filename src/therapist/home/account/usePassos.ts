/*
 * Routes a tap on an onboarding step to its page, or starts the identity check, and reports while
 * that check runs.
 */
import { useRouter } from 'expo-router';
import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import type { IdDoPasso, ResumoDaEntrada } from '@/rules/therapist/passosDaEntrada';
import { startKyc } from '@/therapist/profile/onboarding/api';
import { areaPessoal, rotaDoPassoMarcar } from '@/therapist/profile/rotas';
import { useSeguir } from '@/ui/activity/useSeguir';
import { useBusy } from '@/ui/data/useBusy';

/** What a tap on an onboarding step does. On `amostra` data there is no identity to check. */
export function usePassos({ amostra, recarregar }: { amostra: boolean; recarregar: () => unknown }) {
  const t = useTranslations('massagistaHome');
  const router = useRouter();
  const [aVerificar, umDeCadaVez] = useBusy();
  const intencaoDe = useIntentions();
  const seguir = useSeguir();

  // Needs a fresh intention for each attempt. Only 'error' opens the identity page and only
  // 'plataforma' shows the alert, but the reload follows every result `startKyc` returns, since
  // the status may have changed.
  async function verificarIdentidade() {
    const resultado = await startKyc(intencaoDe());
    if (resultado === 'error') seguir(() => router.push(areaPessoal('kyc')));
    if (resultado === 'plataforma') showAlert(t('kyc.error'));
    recarregar();
  }

  // The last branch takes every id not named above it, so a new kind of step would start the
  // identity check unless it gets its own branch. `marcarVai` matters only to 'marcar'.
  function aoTocarPasso(id: IdDoPasso, marcarVai: ResumoDaEntrada['marcarVai']) {
    if (id === 'cert') router.push(areaPessoal('certificados'));
    else if (id === 'stripe') router.push(areaPessoal('pagamentos'));
    else if (id === 'marcar') router.push(rotaDoPassoMarcar(marcarVai));
    else if (!amostra) void umDeCadaVez(verificarIdentidade);
  }

  // `ocupado` names the busy step rather than being a flag; the other steps only navigate, so it
  // is 'kyc' or null.
  return { aoTocarPasso, ocupado: aVerificar ? ('kyc' as const) : null };
}
