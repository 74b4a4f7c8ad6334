import { useLocalSearchParams } from 'expo-router';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { CheckboxRow } from '@/ui/form/CheckboxRow';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { CamposDaFicha } from './CamposDaFicha';
import { useFicha } from './useFicha';

const GARANTIAS = ['quemVe', 'retencao', 'revogar'] as const;

export function Saude() {
  const t = useTranslations('saude');
  const obrigatoria = !!useLocalSearchParams<{ obrigatorio?: string }>().obrigatorio;
  const { leitura, ficha, mudar, consente, setConsente, aGuardar, guardar, apagar } = useFicha(obrigatoria);

  return (
    <Screen cabecalho={<TopBar title={t('titulo')} />}>
      {obrigatoria ? (
        <Caixa tom="destaque">
          <Text className="font-medium text-primary-ink text-sm">{t('intro')}</Text>
        </Caixa>
      ) : (
        <Text className="text-muted text-sm">{t('intro')}</Text>
      )}
      <Caixa tom="destaque" respiro="justo">
        <Text className="font-semibold text-primary-ink text-sm">{t('privacidade.titulo')}</Text>
        {GARANTIAS.map((garantia) => (
          <Text key={garantia} className="text-caption">{`• ${t(`privacidade.${garantia}`)}`}</Text>
        ))}
      </Caixa>
      {whenLoaded(leitura, ({ existe }) => (
        <>
          <CamposDaFicha ficha={ficha} onChange={mudar} />
          <CheckboxRow label={t('consentimento')} checked={consente} onChange={setConsente} />
          <Button label={t('guardar')} disabled={!consente} loading={aGuardar} onPress={guardar} />
          {existe && <Button variant="ghost" label={t('apagar')} onPress={apagar} />}
        </>
      ))}
    </Screen>
  );
}
