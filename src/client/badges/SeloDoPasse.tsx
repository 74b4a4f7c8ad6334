import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { metalDoPatamar } from '@/pass/appearance/metais';
import { Medalha } from '@/pass/art/Medalha';
import type { PasseSeloReply } from '@/pass/replies';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

/** A therapist's tier and level. Its pieces are siblings, for the caller's row of badges to lay out. */
export function SeloDoPasse({ nivel, patamar, ativo }: PasseSeloReply) {
  const t = useTranslations('passe');
  const [explicado, setExplicado] = useState(false);
  if (patamar === 'nenhum') return null;
  const metal = metalDoPatamar(patamar);
  const nome = t(`patamar.${patamar}`);

  return (
    <>
      <Pressable
        aria-label={t('selo.aria', { patamar: nome, n: nivel })}
        aria-expanded={explicado}
        hitSlop={8}
        redondo={false}
        onPress={() => setExplicado(!explicado)}
        className="flex-row items-center gap-1.5 rounded-full border py-0.5 ps-0.5 pe-2.5"
        style={{ backgroundColor: metal.medio, borderColor: metal.escuro }}
      >
        <Medalha metal={metal} nivel={nivel} tamanho={22} />
        <Text className="font-bold text-xs" style={{ color: metal.tinta }}>
          {`${nome} · ${t('nivel', { n: nivel })}`}
        </Text>
      </Pressable>
      {ativo && (
        <View className="flex-row items-center gap-1.5 rounded-full border border-line bg-surface px-2.5 py-1">
          <View className="size-1.5 rounded-full bg-accent" />
          <Text className="font-medium text-xs">{t('selo.ativo')}</Text>
        </View>
      )}
      {explicado && <Text className="w-full text-muted text-xs">{t('selo.comoSobe')}</Text>}
    </>
  );
}
