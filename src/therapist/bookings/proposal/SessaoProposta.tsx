import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { LiquidoEPrazo } from '@/marketplace/money/LiquidoEPrazo';
import { LOCAIS, MORADA_MAX } from '@/rules/bookings/locais';
import { seDesloca } from '@/rules/records/booking';
import { serviceLabel } from '@/rules/services/textos';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { FichaDeEscolha } from '@/ui/form/FichaDeEscolha';
import { GrupoDeEscolha } from '@/ui/form/GrupoDeEscolha';
import { TextField } from '@/ui/form/TextField';
import { Text } from '@/ui/Text';
import { comPontos } from '../textos';
import type { ItemDoMenu, Proposta } from './useProposta';

interface SessaoPropostaProps {
  nome: string;
  servicos: readonly ItemDoMenu[];
  proposta: Proposta;
}

/** The session to propose to the client who was found. */
export function SessaoProposta({ nome, servicos, proposta }: SessaoPropostaProps) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const { item, local, escrever } = proposta;

  return (
    <Caixa tom="destaque" espaco="justo" respiro="largo">
      <View className="gap-1">
        <Text aria-live="polite" className="font-display text-base">
          {t('proposta.confirmar', { nome })}
        </Text>
        <Text className="text-muted text-sm">{t('proposta.confirmarAjuda')}</Text>
      </View>

      <GrupoDeEscolha rotulo={t('booking.steps.service')}>
        {servicos.map((opcao) => (
          <FichaDeEscolha
            key={`${opcao.service}-${opcao.duration}`}
            rotulo={comPontos(
              serviceLabel(opcao.service, locale),
              `${opcao.duration} min`,
              `${opcao.price} €`,
            )}
            escolhida={opcao.service === item?.service && opcao.duration === item.duration}
            onEscolher={() => proposta.setItem(opcao)}
          />
        ))}
      </GrupoDeEscolha>
      {item && <LiquidoEPrazo preco={item.price} local={local} />}

      <View className="flex-row gap-3">
        <View className="flex-1">
          <TextField
            label={t('booking.steps.day')}
            placeholder="2026-08-05"
            keyboardType="numbers-and-punctuation"
            value={proposta.dia}
            onChangeText={(dia) => escrever({ dia })}
          />
        </View>
        <View className="w-28">
          <TextField
            label={t('booking.steps.startTime')}
            placeholder="15:00"
            keyboardType="numbers-and-punctuation"
            value={proposta.hora}
            onChangeText={(hora) => escrever({ hora })}
          />
        </View>
      </View>

      <GrupoDeEscolha rotulo={t('booking.steps.location')}>
        {LOCAIS.map((opcao) => (
          <FichaDeEscolha
            key={opcao}
            rotulo={t(`massagistaMarcacoes.loc.${opcao}`)}
            escolhida={opcao === local}
            onEscolher={() => proposta.setLocal(opcao)}
          />
        ))}
      </GrupoDeEscolha>
      {seDesloca(local) && (
        <TextField
          label={t('booking.address.label')}
          placeholder={t('booking.address.placeholder')}
          maxLength={MORADA_MAX}
          value={proposta.morada}
          onChangeText={(morada) => escrever({ morada })}
        />
      )}

      <View className="gap-2">
        <Button calmo label={t('proposta.enviar')} loading={proposta.ocupado} onPress={proposta.enviar} />
        <Button variant="secondary" label={t('proposta.outro')} onPress={proposta.corrigir} />
      </View>
    </Caixa>
  );
}
