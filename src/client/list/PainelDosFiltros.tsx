import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CERT_TYPES } from '@/rules/certificates/selos';
import { parteInteira } from '@/rules/money/numero';
import { Field } from '@/ui/form/Field';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { FilterChip } from './FilterChip';
import type { ControloDosFiltros } from './useFiltrosDaLista';

const DIGITOS_DO_PRECO = 4;
const ORDENS = [
  { ordem: 'distancia', rotulo: 'pertoDeMim' },
  { ordem: 'rating', rotulo: 'sort.rating' },
  { ordem: 'preco_asc', rotulo: 'sort.precoAsc' },
  { ordem: 'preco_desc', rotulo: 'sort.precoDesc' },
] as const;

export function PainelDosFiltros({ controlo }: { controlo: ControloDosFiltros }) {
  const t = useTranslations('procura');
  const tCert = useTranslations('massagistaCert');
  const { filtros, escolher, escolherOrdem, aLocalizar } = controlo;

  return (
    <View className="gap-3 border-line border-t pt-4">
      <SectionTitle variant="overline">{t('filters.certificado')}</SectionTitle>
      <View className="flex-row flex-wrap gap-2">
        <FilterChip label={t('cert.todos')} active={!filtros.cert} onPress={() => escolher({ cert: null })} />
        {CERT_TYPES.map((cert) => (
          <FilterChip
            key={cert}
            label={tCert(`types.${cert}.label`)}
            active={filtros.cert === cert}
            onPress={() => escolher({ cert: filtros.cert === cert ? null : cert })}
          />
        ))}
      </View>

      <SectionTitle variant="overline">{`${t('filters.precoMin')} · ${t('filters.precoMax')}`}</SectionTitle>
      <View className="flex-row gap-3">
        {(['precoMin', 'precoMax'] as const).map((limite) => (
          <CampoPreco
            key={limite}
            valor={filtros[limite]}
            aoMudar={(valor) => escolher({ [limite]: valor })}
            dica={t(`filters.${limite}Placeholder`)}
            rotulo={t(`filters.${limite}`)}
          />
        ))}
      </View>
      <Text className="text-muted text-xs">{t('filters.tarifaHint')}</Text>

      <SectionTitle variant="overline">{t('filters.ordenar')}</SectionTitle>
      <View className="flex-row flex-wrap gap-2">
        {ORDENS.map(({ ordem, rotulo }) => (
          <FilterChip
            key={ordem}
            label={t(rotulo) + (aLocalizar && ordem === 'distancia' ? '…' : '')}
            active={filtros.ordem === ordem}
            onPress={() => escolherOrdem(ordem)}
          />
        ))}
      </View>
    </View>
  );
}

interface CampoPrecoProps {
  valor: string;
  aoMudar: (valor: string) => void;
  dica: string;
  rotulo: string;
}

function CampoPreco({ valor, aoMudar, dica, rotulo }: CampoPrecoProps) {
  return (
    <Field
      aria-label={rotulo}
      placeholder={dica}
      keyboardType="number-pad"
      value={valor}
      onChangeText={(texto) => aoMudar(parteInteira(texto, DIGITOS_DO_PRECO))}
      className="min-w-0 flex-1"
    />
  );
}
