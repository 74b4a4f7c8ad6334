import { useRouter } from 'expo-router';
import type { IdDoPasso, ResumoDaEntrada } from '@/rules/therapist/passosDaEntrada';
import { startKyc } from '@/therapist/profile/onboarding/api';
import { areaPessoal, editar } from '@/therapist/profile/rotas';
import { useBusy } from '@/ui/data/useBusy';

/** What a tap on an onboarding step does. On `amostra` data there is no identity to check. */
export function usePassos({ amostra, recarregar }: { amostra: boolean; recarregar: () => unknown }) {
  const router = useRouter();
  const [aVerificar, umDeCadaVez] = useBusy();

  async function verificarIdentidade() {
    if ((await startKyc()) === 'error') router.push(areaPessoal('kyc'));
    recarregar();
  }

  function aoTocarPasso(id: IdDoPasso, marcarVai: ResumoDaEntrada['marcarVai']) {
    if (id === 'cert') router.push(areaPessoal('certificados'));
    else if (id === 'stripe') router.push(areaPessoal('pagamentos'));
    else if (id === 'marcar') {
      router.push(marcarVai === 'horario' ? '/massagista/disponibilidade' : editar('servicos'));
    } else if (!amostra) void umDeCadaVez(verificarIdentidade);
  }

  return { aoTocarPasso, ocupado: aVerificar ? ('kyc' as const) : null };
}
