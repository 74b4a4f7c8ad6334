import { useRouter } from 'expo-router';
import { useTranslations } from '@/core/i18n/useTranslations';
import { type IdDoPasso, passosDaEntrada, type ResumoDaEntrada } from '@/rules/therapist/passosDaEntrada';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { SectionTitle } from '@/ui/SectionTitle';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { AvisoForaDaProcura } from '../AvisoForaDaProcura';
import { PublicoAlvoControlo } from '../audience/PublicoAlvoControlo';
import { SeccaoDosCertificados } from '../certificates/SeccaoDosCertificados';
import { PassosDaEntrada } from '../onboarding/PassosDaEntrada';
import { PontoDeAncora } from '../PontoDeAncora';
import { SeccaoDosPagamentos } from '../payouts/SeccaoDosPagamentos';
import { rotaDoPassoMarcar } from '../rotas';
import { entradaDe } from './dados';
import { PassarACliente } from './PassarACliente';
import { SeccaoDaIdentidade } from './SeccaoDaIdentidade';
import { useAreaPessoal } from './useAreaPessoal';

/** What a therapist settles with the platform, and clients never see. */
export function AreaPessoalScreen() {
  const t = useTranslations('massagistaAreaPessoal');
  const router = useRouter();
  const area = useAreaPessoal();
  const { ancoras } = area;

  function tratarDoPasso(passo: IdDoPasso, marcarVai: ResumoDaEntrada['marcarVai']) {
    if (passo === 'kyc') void area.verificarIdentidade();
    else if (passo === 'cert') ancoras.rolarAte('certificados');
    else if (passo === 'stripe') ancoras.rolarAte('pagamentos');
    else router.push(rotaDoPassoMarcar(marcarVai));
  }

  return (
    <Screen
      cabecalho={<TopBar title={t('kicker')} />}
      rolo={ancoras.ligarRolo}
      aoRefrescar={area.refresh}
      aRefrescar={area.refreshing}
    >
      {whenLoaded(area, (dados) => {
        const entrada = entradaDe(dados);
        return (
          <>
            <Text className="text-body text-muted">{t('intro')}</Text>
            {/* Left out when empty: the column would close its gap only after a scroll had measured it. */}
            {passosDaEntrada(entrada).mostrar && (
              <PassosDaEntrada
                estado={entrada}
                ocupado={area.ocupado.has('kyc') ? 'kyc' : null}
                aoTocar={tratarDoPasso}
              />
            )}
            <SeccaoDaIdentidade area={area} kycStatus={dados.status.kyc_status} />
            <SeccaoDosCertificados area={area} certificados={dados} />
            <SeccaoDosPagamentos area={area} dados={dados} />
            <PontoDeAncora ancoras={ancoras} nome="publico">
              <SectionTitle>{t('publico.title')}</SectionTitle>
              {dados.desativada && <AvisoForaDaProcura motivo="desativado" />}
              <PublicoAlvoControlo
                inicial={dados.publico.valor}
                antes={dados.publico.antes}
                descobrivel={dados.status.discoverable}
                confianca={{
                  kycAprovado: entrada.kycStatus === 'approved',
                  temCertificadoVerificado: entrada.cert,
                  desativada: dados.desativada,
                }}
                aoGuardar={area.revalidate}
              />
            </PontoDeAncora>
            {dados.canSwitch && <PassarACliente />}
          </>
        );
      })}
    </Screen>
  );
}
