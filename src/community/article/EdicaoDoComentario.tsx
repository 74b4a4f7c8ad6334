import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { LIMITES_DA_ESCRITA } from '@/rules/community/limites';
import { Field } from '@/ui/form/Field';
import { Accao } from '../kit/Accao';

type Props = {
  corpo: string;
  ocupado: boolean;
  aoGuardar: (corpo: string) => unknown;
  aoCancelar: () => void;
};

export function EdicaoDoComentario({ corpo, ocupado, aoGuardar, aoCancelar }: Props) {
  const t = useTranslations('comunidade.comentarios');
  const [texto, setTexto] = useState(corpo);

  return (
    <View className="gap-1">
      <Field
        multiline
        aria-label={t('editar')}
        value={texto}
        onChangeText={setTexto}
        maxLength={LIMITES_DA_ESCRITA.comentario.max}
        className="min-h-24"
      />
      <View className="flex-row gap-4">
        <Accao
          rotulo={t('guardar')}
          className="text-primary"
          disabled={ocupado}
          aoTocar={() => aoGuardar(texto)}
        />
        <Accao rotulo={t('cancelar')} disabled={ocupado} aoTocar={aoCancelar} />
      </View>
    </View>
  );
}
