/*
 * Shows a screenshot as a thumbnail that opens a larger view in a modal window. One choice between
 * before and now, kept here, feeds both views: picture, proportions and switch are worked out once
 * and used twice. What is chosen in the thumbnail is therefore what opens enlarged, and a change
 * made in the window remains after closing it.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LocalizedShot } from '@/core/changelog/localizedChangelog';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SITE } from '@/marketplace/links';
import { SegmentedControl } from '@/ui/form/SegmentedControl';
import { IconButton } from '@/ui/IconButton';
import { Pressable } from '@/ui/Pressable';
import { ModalWindow } from '@/ui/sheet/ModalWindow';

/**
 * The widest the enlarged picture gets. A window 390 wide gives 358, after 16 of margin on each
 * side; one 800 wide gives 520.
 */
const LARGURA_AMPLIADA = 520;

/** An item's screenshot: compared with how it was before, when there is such a picture, and enlarged on a tap. */
export function FotoDaNovidade({ shot }: { shot: LocalizedShot }) {
  const t = useTranslations('novidades');
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const [qual, setQual] = useState<'before' | 'now'>('now');
  const [ampliada, setAmpliada] = useState(false);

  // Undefined both when the present picture is chosen and when there is no earlier one, so the
  // lines below need only this one test.
  const antes = qual === 'before' ? shot.before : undefined;
  // The earlier picture may have its own shape. With ratio 1 and beforeRatio 2, choosing it gives
  // 2; without a beforeRatio it borrows the ratio of the present one.
  const aspectRatio = antes ? (shot.beforeRatio ?? shot.ratio) : shot.ratio;
  // Paths in a shot are relative to the site, hence the prefix. The const assertion keeps values
  // such as 'contain' as literals, which the image's props ask for, instead of widening them to
  // string.
  const imagem = {
    source: SITE + (antes ?? shot.now),
    contentFit: 'contain',
    cachePolicy: 'memory-disk',
    transition: 150,
  } as const;
  // This one element is placed both above the thumbnail and in the window. Without an earlier
  // picture there is nothing to compare, and neither place shows a switch.
  const comparar = shot.before ? (
    <View className="flex-row">
      <SegmentedControl
        label={t('compararAntesAgora')}
        options={[
          { value: 'before', label: t('antes') },
          { value: 'now', label: t('agora') },
        ]}
        value={qual}
        onChange={setQual}
      />
    </View>
  ) : null;

  // The thumbnail's own label is empty because the button around it already speaks the
  // description. In the window no button wraps the picture, so there it carries the description
  // itself. The insets keep the window's contents clear of the notch and the home indicator.
  return (
    <View className="gap-2">
      {comparar}
      <Pressable
        accessibilityRole="imagebutton"
        role="button"
        aria-label={`${t('ampliar')}: ${shot.alt}`}
        escala={0.99}
        onPress={() => setAmpliada(true)}
        className="w-full max-w-90 overflow-hidden rounded-xl border border-line bg-surface-2"
      >
        <Image {...imagem} accessibilityLabel="" style={{ width: '100%', aspectRatio }} />
      </Pressable>
      <ModalWindow visible={ampliada} label={shot.alt} onClose={() => setAmpliada(false)}>
        <View
          className="flex-1 gap-3 bg-black/92"
          style={{ paddingTop: insets.top + 8, paddingBottom: insets.bottom + 8 }}
        >
          <View className="flex-row items-center px-4">
            {comparar}
            <IconButton
              icon="fechar"
              iconSize={18}
              label={t('fechar')}
              className="ms-auto size-11"
              onPress={() => setAmpliada(false)}
            />
          </View>
          <ScrollView contentContainerClassName="grow items-center justify-center">
            <Image
              {...imagem}
              accessibilityLabel={shot.alt}
              style={{ width: Math.min(width - 32, LARGURA_AMPLIADA), aspectRatio, borderRadius: 12 }}
            />
          </ScrollView>
        </View>
      </ModalWindow>
    </View>
  );
}
