import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { settings } from '@/core/settings';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { copyText } from '@/platform/clipboard';
import { openUrl } from '@/platform/linking';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

const EMAIL_DA_CASA = settings.contactEmail;

/** Opens a mail draft; on a phone without a mail app it copies the address instead. */
export function EscreverParaACasa() {
  const t = useTranslations('acessibilidade');
  const [copiado, setCopiado] = useState(false);
  const aviso = copiado ? t('copiado') : null;
  useLiveAnnouncement(aviso);

  async function escrever() {
    if (await openUrl(`mailto:${EMAIL_DA_CASA}`)) return;
    if (await copyText(EMAIL_DA_CASA)) setCopiado(true);
  }

  return (
    <View>
      <Pressable
        role="link"
        aria-label={EMAIL_DA_CASA}
        onPress={escrever}
        className="min-h-11 justify-center self-start"
      >
        <Text className="font-semibold text-primary underline">{EMAIL_DA_CASA}</Text>
      </Pressable>
      <View aria-live="polite">{aviso && <Text className="text-muted text-sm">{aviso}</Text>}</View>
    </View>
  );
}
