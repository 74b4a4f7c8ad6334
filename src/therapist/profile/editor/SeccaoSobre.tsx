import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { LIMITES_DO_PERFIL } from '@/rules/therapist/perfil';
import { TextField } from '@/ui/form/TextField';
import { SectionTitle } from '@/ui/SectionTitle';
import { AvisoDoNome } from './AvisoDoNome';
import { contarPalavras, mudancaDeNomeRecusada } from './rascunho';
import { SectionSave } from './SectionSave';
import type { Editor } from './useRascunho';

export function SeccaoSobre({ editor }: { editor: Editor }) {
  const t = useTranslations('massagistaPerfil');
  const [noNome, setNoNome] = useState(false);
  const { rascunho, mudar } = editor;
  const avisarDoNome = !noNome && mudancaDeNomeRecusada(rascunho);

  const campo = (nome: keyof typeof LIMITES_DO_PERFIL) => ({
    value: rascunho.campos[nome],
    maxLength: LIMITES_DO_PERFIL[nome],
    onChangeText: (texto: string) => mudar({ [nome]: texto }),
  });

  return (
    <View className="gap-4">
      <SectionTitle hint={t('campos.porque')}>{t('sobre.titulo')}</SectionTitle>
      <TextField
        {...campo('name')}
        label={t('campos.nome')}
        hint={avisarDoNome ? undefined : t('campos.nomeAjuda')}
        autoCapitalize="words"
        onFocus={() => setNoNome(true)}
        onBlur={() => setNoNome(false)}
      />
      {avisarDoNome && <AvisoDoNome texto="nomeNaoFica" />}
      <TextField
        {...campo('headline')}
        label={t('campos.titulo')}
        placeholder={t('campos.tituloPlaceholder')}
      />
      <TextField
        {...campo('bio')}
        multiline
        label={t('campos.bio')}
        placeholder={t('campos.bioPlaceholder')}
        className="min-h-36"
      />
      <TextField
        {...campo('experience')}
        multiline
        label={t('campos.experiencia')}
        placeholder={t('campos.experienciaPlaceholder')}
        hint={t('campos.medida', { n: contarPalavras(rascunho.campos) })}
      />
      <SectionSave editor={editor} seccao="sobre" nome={t('sobre.titulo')} />
    </View>
  );
}
