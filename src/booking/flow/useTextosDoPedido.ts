import { keyForCode } from '@/core/i18n/keys';
import { useTranslations } from '@/core/i18n/useTranslations';
import { tempoParaResponder } from '@/rules/bookings/prazo';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { primeiroNome } from '@/rules/text/nomes';

const RECUSAS_COM_TEXTO_ALHEIO = {
  fechado: 'perfil.publicoAlvo.erroFechado',
  genero_incompativel: 'perfil.publicoAlvo.erroIncompativel',
  contactos: 'clienteExtra.flash.errContactos',
  travado: 'proposta.erro.travado',
} as const;

/** The flow's sentences, each with a form for a therapist without a name. */
export function useTextosDoPedido(fullName: string | null | undefined) {
  const t = useTranslations();
  const nome = fullName?.trim() ?? '';

  return {
    primeiroNome: primeiroNome(nome),
    pagasDepois: nome ? t('perfil.soPagasDepois', { name: primeiroNome(nome) }) : t('booking.noPaymentYet'),
    enviado: nome ? t('proposta.feito', { nome }) : t('marcacoes.flash.ok'),
    prazo(prazoMs: number, nowMs: number) {
      const { key, n } = tempoParaResponder(prazoMs, nowMs);
      return t(`marcarNativa.${key}`, {
        nome: nome || comMaiuscula(t('marcacoes.massagistaFallbackArtigo')),
        n,
      });
    },
    recusa: (code: string | undefined) =>
      code === undefined
        ? t('comum.semResposta')
        : t.or(
            `marcarNativa.erro.${code}`,
            keyForCode(RECUSAS_COM_TEXTO_ALHEIO, code, 'marcarNativa.erro.guardar'),
          ),
  };
}
