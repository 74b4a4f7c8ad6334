import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { announce } from '@/platform/accessibility/screenReader';
import { copyText } from '@/platform/clipboard';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { BARRA } from '../appearance/noite';
import { TextoNaNoite } from '../night/textos';

export function CodigoDoVale({ codigo, ativo }: { codigo: string; ativo: boolean }) {
  const t = useTranslations('passe.popup');
  const [copiado, setCopiado] = useState(false);

  async function copiar() {
    if (!(await copyText(codigo))) return;
    setCopiado(true);
    announce(t('copiado'));
  }

  return (
    <View className="items-center gap-1 self-stretch rounded-[18px] border border-white/22 bg-black/18 p-3">
      <TextoNaNoite tom="suave" className="text-xs">
        {t('codigo')}
      </TextoNaNoite>
      <TextoNaNoite selectable className="font-bold text-lg" style={{ letterSpacing: 3 }}>
        {codigo}
      </TextoNaNoite>
      <Pressable semTato hitSlop={10} onPress={copiar} className="px-3 py-1">
        <Text className="font-semibold text-sm" style={{ color: BARRA.de }}>
          {t(copiado ? 'copiado' : 'copiar')}
        </Text>
      </Pressable>
      <TextoNaNoite tom="suave" className="text-center text-xs">
        {t(ativo ? 'valeOnde' : 'valeMaisTarde')}
      </TextoNaNoite>
    </View>
  );
}
