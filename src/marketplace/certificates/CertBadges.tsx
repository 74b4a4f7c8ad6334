import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { isCertType, ordenarSelos } from '@/rules/certificates/selos';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { AjudaDosSelos } from './AjudaDosSelos';
import { SeloDoCertificado } from './SeloDoCertificado';

interface CertBadgesProps {
  verified: readonly string[] | null | undefined;
  /** Adds a button that explains the seals. */
  comAjuda?: boolean;
}

export function CertBadges({ verified, comAjuda = false }: CertBadgesProps) {
  if (!verified?.length) return null;
  const selos = ordenarSelos([...new Set(verified)].filter(isCertType));

  return (
    <View className="max-w-full flex-row flex-wrap items-center gap-1.5">
      {selos.map((type) => (
        <SeloDoCertificado key={type} type={type} />
      ))}
      {comAjuda && <BotaoDeAjuda />}
    </View>
  );
}

function BotaoDeAjuda() {
  const t = useTranslations('massagistaCert');
  const [aberta, setAberta] = useState(false);

  return (
    <>
      <Pressable
        aria-label={t('ajuda.abrir')}
        hitSlop={10}
        onPress={() => setAberta(true)}
        className="size-6.5 items-center justify-center rounded-full border border-line-strong bg-surface-2"
      >
        <Text className="font-bold text-muted text-xs">?</Text>
      </Pressable>
      <AjudaDosSelos visible={aberta} onClose={() => setAberta(false)} />
    </>
  );
}
