import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SERVICE_TYPES } from '@/rules/services/catalogue';
import { serviceDesc, serviceLabel } from '@/rules/services/textos';
import { Carousel } from '../carousel/Carousel';
import { Coluna } from '../kit/Coluna';
import { Abertura, Kicker } from '../kit/titulos';
import { EnvTile } from '../tiles/EnvTile';
import { ENVIRONMENTS, environmentLabel } from '../tiles/environments';
import { ServiceTile } from '../tiles/ServiceTile';

export function Servicos() {
  const t = useTranslations('home.services');
  const { locale } = useLocaleControl();

  return (
    <View className="gap-4">
      <Coluna className="gap-7">
        <Abertura de="services" descricao={t('desc')} />
        <Kicker className="text-bronze-ink text-xs tracking-[1.8px]">{t('forClient')}</Kicker>
      </Coluna>
      <Carousel>
        {SERVICE_TYPES.map(({ slug }) => (
          <ServiceTile
            key={slug}
            slug={slug}
            name={serviceLabel(slug, locale)}
            body={serviceDesc(slug, locale)}
            tone="cliente"
          />
        ))}
      </Carousel>
    </View>
  );
}

export function Ambientes() {
  const t = useTranslations('home.environments');
  const { locale } = useLocaleControl();

  return (
    <View className="gap-7">
      <Coluna>
        <Abertura de="environments" descricao={t('desc')} />
      </Coluna>
      <Carousel reverse>
        {ENVIRONMENTS.map(({ slug }) => (
          <EnvTile key={slug} slug={slug} label={environmentLabel(slug, locale)} />
        ))}
      </Carousel>
    </View>
  );
}
