/*
 * Draws the page of release notes and keeps the number of the page being read. The full list is
 * fetched for the current locale at every render and only one slice of it is drawn, so turning a
 * page costs a state change and no loading. The pager at the foot asks for a page through irPara,
 * which also tells the owner, if it wants to know.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { localizedChangelog } from '@/core/changelog/localizedChangelog';
import { NOVIDADES_POR_PAGINA, totalDePaginas } from '@/core/changelog/paginas';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { settings } from '@/core/settings';
import { markNewsSeenNative } from '@/ui/brand/newsSeen';
import { FeedbackButton } from '@/ui/feedback/FeedbackButton';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { EntradaDasNovidades } from './EntradaDasNovidades';
import { FaixaVersaoNova } from './FaixaVersaoNova';
import { Paginador } from './Paginador';

/** The release notes, a page at a time. Showing them marks them as seen. */
export function CorpoNovidades({ aoMudarDePagina }: { aoMudarDePagina?: () => void }) {
  const t = useTranslations('novidades');
  const { locale } = useLocaleControl();
  const [pagina, setPagina] = useState(1);
  const entradas = localizedChangelog(locale);
  // Pages count from 1 and the slice from 0. With ten to a page, page 3 starts at 20, and 23
  // entries leave three on it, as slice stops at the end of the list. Adding the row's index to
  // this start tells the newest entry of all from the first one of a later page.
  const inicio = (pagina - 1) * NOVIDADES_POR_PAGINA;

  // The empty list makes this run once per mount, not at each page turned. Nothing waits for the
  // result.
  useEffect(() => {
    void markNewsSeenNative();
  }, []);

  function irPara(n: number) {
    setPagina(n);
    aoMudarDePagina?.();
  }

  return (
    <View className="gap-5">
      <View className="gap-1">
        <Text className="text-body text-muted">{t('subtitulo')}</Text>
        {settings.appVersion ? <Text className="text-muted text-xs">v{settings.appVersion}</Text> : null}
      </View>
      <FaixaVersaoNova semDispensa />
      <FeedbackButton embutido />
      <SectionTitle>{t('oQueMudou')}</SectionTitle>
      <View className="gap-4">
        <View className="absolute start-1.25 top-6 bottom-0 w-px bg-line" />
        {entradas.slice(inicio, inicio + NOVIDADES_POR_PAGINA).map((entrada, i) => (
          <EntradaDasNovidades
            key={`${entrada.date} ${entrada.title}`}
            entrada={entrada}
            maisRecente={inicio + i === 0}
          />
        ))}
      </View>
      <Paginador atual={pagina} paginas={totalDePaginas(entradas.length)} aoEscolher={irPara} />
      <FeedbackButton embutido />
    </View>
  );
}
