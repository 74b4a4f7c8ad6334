/*
 * Puts the release notes in a screen with a title bar, and scrolls that screen to the top when the
 * page changes.
 */
import { type ComponentRef, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { CorpoNovidades } from './CorpoNovidades';

export function Novidades() {
  const t = useTranslations('nav');
  // Shared by Screen, which owns the scroll view, and the page callback that moves it.
  const rolo = useRef<ComponentRef<typeof ScrollView>>(null);

  return (
    <Screen rolo={rolo} cabecalho={<TopBar title={t('novidades')} />}>
      <CorpoNovidades aoMudarDePagina={() => rolo.current?.scrollTo({ y: 0, animated: true })} />
    </Screen>
  );
}
