import { useState } from 'react';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SERVICE_SLUGS, type ServiceSlug } from '@/rules/services/catalogue';
import { type ChaveDoMenu, type OpcaoDoMenu, type OpcoesDoMenu, opcoesLigadas } from '@/rules/services/menu';
import { serviceLabel } from '@/rules/services/textos';
import { SectionTitle } from '@/ui/SectionTitle';
import { FichaDeJuntar } from './FichaDeJuntar';
import { ServicoDoMenu } from './ServicoDoMenu';

interface ServicosEPrecosProps {
  opts: OpcoesDoMenu;
  onMuda: (chave: ChaveDoMenu, mudanca: Partial<OpcaoDoMenu>) => void;
}

/** The menu's editor. What it shows only grows, so nothing vanishes under the finger that turned it off. */
export function ServicosEPrecos({ opts, onMuda }: ServicosEPrecosProps) {
  const t = useTranslations('massagistaPerfil.servicos');
  const { locale } = useLocaleControl();
  const [mostrados, setMostrados] = useState<ServiceSlug[]>([]);
  const [aEscolherEm, setAEscolherEm] = useState<ServiceSlug | null>(null);
  const todos = [...new Set([...mostrados, ...opcoesLigadas(opts).map(({ service }) => service)])];
  if (todos.length > mostrados.length) setMostrados(todos);
  const porMostrar = SERVICE_SLUGS.filter((slug) => !mostrados.includes(slug));

  return (
    <View className="gap-3">
      {mostrados.map((slug) => (
        <ServicoDoMenu
          key={slug}
          slug={slug}
          opts={opts}
          onMuda={onMuda}
          aEscolher={aEscolherEm === slug}
          onAEscolher={(aberto) => setAEscolherEm(aberto ? slug : null)}
        />
      ))}
      {porMostrar.length > 0 && (
        <View className="gap-2 pt-1">
          <SectionTitle variant="overline">{t('acrescentar')}</SectionTitle>
          <View className="flex-row flex-wrap gap-2">
            {porMostrar.map((slug) => {
              const servico = serviceLabel(slug, locale);
              return (
                <FichaDeJuntar
                  key={slug}
                  aria-label={t('acrescentarA11y', { servico })}
                  onPress={() => setMostrados([...mostrados, slug])}
                >
                  {servico}
                </FichaDeJuntar>
              );
            })}
          </View>
        </View>
      )}
    </View>
  );
}
