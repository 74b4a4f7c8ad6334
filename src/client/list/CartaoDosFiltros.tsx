import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SERVICE_SLUGS } from '@/rules/services/catalogue';
import { serviceLabel } from '@/rules/services/textos';
import { Card } from '@/ui/Card';
import { ChipRail } from '@/ui/form/ChipRail';
import { Field } from '@/ui/form/Field';
import { FilterChip } from './FilterChip';
import { filtrosNoPainel } from './filtros';
import { PainelDosFiltros } from './PainelDosFiltros';
import type { ControloDosFiltros } from './useFiltrosDaLista';

const GENEROS = ['feminino', 'masculino'] as const;

export function CartaoDosFiltros({ controlo }: { controlo: ControloDosFiltros }) {
  const t = useTranslations('procura');
  const { locale } = useLocaleControl();
  const { filtros, escolher, painelAberto } = controlo;
  const noPainel = filtrosNoPainel(filtros);

  return (
    <Card>
      <Field
        aria-label={t('filters.zona')}
        placeholder={t('filters.zonaPlaceholder')}
        returnKeyType="search"
        autoCorrect={false}
        value={controlo.textoDaZona}
        onChangeText={controlo.setTextoDaZona}
        onSubmitEditing={controlo.submeterZona}
      />
      <ChipRail>
        <FilterChip
          label={t('filters.todas')}
          active={!filtros.servico}
          onPress={() => escolher({ servico: null })}
        />
        {SERVICE_SLUGS.map((slug) => (
          <FilterChip
            key={slug}
            label={serviceLabel(slug, locale)}
            active={filtros.servico === slug}
            onPress={() => escolher({ servico: filtros.servico === slug ? null : slug })}
          />
        ))}
      </ChipRail>
      <View className="flex-row flex-wrap gap-2">
        {GENEROS.map((genero) => (
          <FilterChip
            key={genero}
            marca={genero}
            label={t(`genero.${genero}`)}
            active={filtros.genero === genero}
            onPress={() => escolher({ genero: filtros.genero === genero ? null : genero })}
          />
        ))}
        <FilterChip
          label={t('filters.maisFiltros') + (noPainel > 0 ? ` · ${noPainel}` : '')}
          opens
          active={painelAberto}
          onPress={() => controlo.setPainelAberto(!painelAberto)}
        />
        {(noPainel > 0 || filtros.servico || filtros.genero) && (
          <FilterChip label={t('filters.limpar')} onPress={controlo.limparFiltros} />
        )}
      </View>
      {painelAberto && <PainelDosFiltros controlo={controlo} />}
    </Card>
  );
}
