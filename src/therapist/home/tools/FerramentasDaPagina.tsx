/*
 * Shows a row of shortcuts for a therapist's page: share it, see it as a client does and, where
 * the parent offers it, register a request. Sharing opens a sheet whose state lives here, while
 * the other two only call back to the parent. The share button and its sheet both depend on
 * `slug`, because the links are built from it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { linkDePartilha, linkVisivel } from '@/marketplace/links';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { FixedText } from '@/ui/theme/textScale';
import { PartilharPerfil } from './PartilharPerfil';

interface FerramentasProps {
  /**
   * Null or empty leaves out both the share button and the sheet.
   */
  slug: string | null;
  /** The therapist chose to appear in the search. */
  listado: boolean;
  aoVerComoCliente: () => void;
  /**
   * When left out, its button is not drawn and the remaining ones widen to fill the row.
   */
  aoRegistarPedido?: () => void;
}

export function FerramentasDaPagina({ slug, listado, aoVerComoCliente, aoRegistarPedido }: FerramentasProps) {
  const t = useTranslations('ferramentasPagina');
  const partilha = useTranslations('massagistaAreaPessoal.partilha');
  const [aPartilhar, setAPartilhar] = useState(false);

  // The sheet's subtitle follows `listado`: a therapist who is not listed reads `escondidoMasAbre`
  // in place of `desc`.
  return (
    <>
      <FixedText>
        <View className="flex-row gap-2">
          {slug ? (
            <Chip destaque icone="partilhar" texto={t('partilhar')} onPress={() => setAPartilhar(true)} />
          ) : null}
          <Chip icone="pessoa" texto={t('verComoCliente')} onPress={aoVerComoCliente} />
          {aoRegistarPedido && (
            <Chip icone="calendario" texto={t('registarPedido')} onPress={aoRegistarPedido} />
          )}
        </View>
      </FixedText>
      {slug ? (
        <Sheet
          visible={aPartilhar}
          onClose={() => setAPartilhar(false)}
          maxHeight={0.88}
          title={partilha('title')}
          subtitle={partilha(listado ? 'desc' : 'escondidoMasAbre')}
        >
          <PartilharPerfil link={linkDePartilha(slug)} visivel={linkVisivel(slug)} />
        </Sheet>
      ) : null}
    </>
  );
}

interface ChipProps {
  icone: IconName;
  texto: string;
  destaque?: boolean;
  onPress: () => void;
}

/**
 * One `color` serves icon and label, so the two cannot drift apart. `flex-1` gives the chips equal
 * widths, and the label may wrap to two lines before it is cut.
 */
function Chip({ icone, texto, destaque = false, onPress }: ChipProps) {
  const { tokens } = useTheme();
  const color = destaque ? tokens.primaryInk : tokens.ink;

  return (
    <Pressable
      onPress={onPress}
      className={cn(
        'min-h-16 flex-1 items-center justify-center gap-1 rounded-2xl border px-1 py-2',
        destaque ? 'border-primary/40 bg-primary-tint' : 'border-line bg-surface',
      )}
    >
      <Icon name={icone} size={18} color={color} />
      <Text numberOfLines={2} className="text-center font-semibold text-xs" style={{ color }}>
        {texto}
      </Text>
    </Pressable>
  );
}
